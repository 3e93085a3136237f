import type { OnHardwareBack } from './types';

let handlers: (() => boolean)[] = [];

// Escape stands for the back key. An open dialog closes when the key is released; until then it is the dialog's alone.
globalThis.addEventListener?.('keydown', (event) => {
  const isForPage = event.key === 'Escape' && !event.defaultPrevented && !document.querySelector('[aria-modal="true"]');
  if (isForPage) [...handlers].reverse().some((handler) => handler());
});

export const onHardwareBack: OnHardwareBack = (handler) => {
  const entry = () => handler();
  handlers = [...handlers, entry];
  return () => {
    handlers = handlers.filter((other) => other !== entry);
  };
};
