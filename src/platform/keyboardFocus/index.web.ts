import type { KeyboardFocus } from './types';

/** A screen that comes back is not drawn at once, and until then takes no focus. */
const MOST_ATTEMPTS = 30;

const leftAt = new Map<string, WeakRef<Element>>();
let pressed: Element | null = null;

// When a screen is told that it was left, the next one may have taken the focus already.
for (const type of ['keydown', 'click']) {
  globalThis.addEventListener?.(type, () => (pressed = document.activeElement), true);
}

function focusOnceShown(element: HTMLElement, attempts = MOST_ATTEMPTS) {
  element.focus({ preventScroll: true });
  if (document.activeElement === element || attempts === 0 || !element.isConnected) return;
  requestAnimationFrame(() => focusOnceShown(element, attempts - 1));
}

export const keyboardFocus: KeyboardFocus = {
  leave(screen) {
    if (pressed) leftAt.set(screen, new WeakRef(pressed));
  },
  comeBack(screen) {
    const element = leftAt.get(screen)?.deref();
    leftAt.delete(screen);
    if (element instanceof HTMLElement && element !== document.body) focusOnceShown(element);
  },
};
