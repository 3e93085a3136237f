import type { OnHardwareBack } from './types';

const OPEN_DIALOG = '[aria-modal="true"], dialog[open]';

let handlers: (() => boolean)[] = [];

// Escape acts as the back key. While a dialog is open, no handler is called, because the dialog itself closes when
// Escape is released. The listener uses the capture phase, because text fields stop their key events from going
// further.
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
