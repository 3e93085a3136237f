import type { OnHardwareBack } from './types';

let handlers: (() => boolean)[] = [];

// Escape stands for the back key. Whatever drew itself above the page may have used the key before it arrives here.
globalThis.addEventListener?.('keydown', (event) => {
  if (event.key === 'Escape' && !event.defaultPrevented) [...handlers].reverse().some((handler) => handler());
});

export const onHardwareBack: OnHardwareBack = (handler) => {
  const entry = () => handler();
  handlers = [...handlers, entry];
  return () => {
    handlers = handlers.filter((other) => other !== entry);
  };
};
