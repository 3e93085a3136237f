import type { OnHardwareBack } from './types';

const OPEN_DIALOG = '[aria-modal="true"], dialog[open]';

let handlers: (() => boolean)[] = [];

// Escape stands for the back key. An open dialog closes when the key is released; until then it is the dialog's alone.
// Caught on its way down, because text fields keep their keys to themselves.
const listener = (event: KeyboardEvent) => {
  const isForPage = event.key === 'Escape' && !event.isComposing && !document.querySelector(OPEN_DIALOG);
  if (isForPage) [...handlers].reverse().some((handler) => handler());
};
globalThis.addEventListener?.('keydown', listener, true);

export const onHardwareBack: OnHardwareBack = (handler) => {
  const entry = () => handler();
  handlers = [...handlers, entry];
  return () => {
    handlers = handlers.filter((other) => other !== entry);
  };
};
