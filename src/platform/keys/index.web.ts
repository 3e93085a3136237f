import type { OnKey } from './types';

const FIELDS = 'input, textarea, select, [contenteditable]';
const PRESSED_BY_KEY = 'button, a, [role="button"]';

export const onKey: OnKey = (handler) => {
  const onKeyDown = (event: KeyboardEvent) => {
    if (event.defaultPrevented || event.ctrlKey || event.metaKey || event.altKey) return;
    const target = event.target instanceof Element ? event.target : undefined;
    if (target?.closest(FIELDS)) return;
    if ((event.key === ' ' || event.key === 'Enter') && target?.closest(PRESSED_BY_KEY)) return;
    if (handler(event.key)) event.preventDefault();
  };
  globalThis.addEventListener('keydown', onKeyDown);
  return () => globalThis.removeEventListener('keydown', onKeyDown);
};
