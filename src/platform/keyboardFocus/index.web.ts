import type { KeyboardFocus } from './types';

/** A screen that comes back is not drawn at once, and until then takes no focus. */
const APPEARING_MS = 500;
/** It may load before it is drawn. By then the focus is only taken from nobody. */
const LOADING_MS = 10_000;

interface Pressed {
  element: WeakRef<Element>;
  testId?: string;
}

const leftAt = new Map<string, Pressed>();
let pressed: Pressed | undefined;
let isByKey = false;

function notePress(event: Event) {
  // Browsers make a click of a key's press, too, one without a count.
  isByKey = event instanceof KeyboardEvent || (event instanceof MouseEvent && event.detail === 0);
  const element = document.activeElement;
  pressed =
    element && element !== document.body ? { element: new WeakRef(element), testId: testIdOf(element) } : undefined;
}

// When a screen is told that it was left, the next one may have taken the focus already.
for (const type of ['keydown', 'click']) globalThis.addEventListener?.(type, notePress, true);

const testIdOf = (element: Element) => element.getAttribute('data-testid') ?? undefined;

/** What was pressed, or what has been drawn in its place since. */
function findAgain({ element, testId }: Pressed): Element | undefined {
  const same = element.deref();
  if (same?.isConnected || !testId) return same;
  const drawnAnew = document.querySelectorAll(`[data-testid="${CSS.escape(testId)}"]`);
  return drawnAnew.length === 1 ? drawnAnew[0] : undefined;
}

function focusOnceShown(find: () => unknown, sinceMs = performance.now()) {
  const element = find();
  if (element instanceof HTMLElement) element.focus({ preventScroll: true });
  if (element && document.activeElement === element) return;
  const waitedMs = performance.now() - sinceMs;
  if (waitedMs > (document.activeElement === document.body ? LOADING_MS : APPEARING_MS)) return;
  requestAnimationFrame(() => focusOnceShown(find, sinceMs));
}

export const keyboardFocus: KeyboardFocus = {
  leave(screen) {
    if (pressed) leftAt.set(screen, pressed);
  },
  comeBack(screen) {
    const last = leftAt.get(screen);
    leftAt.delete(screen);
    if (last) focusOnceShown(() => findAgain(last));
  },
  goOnAt(element) {
    if (isByKey && element) focusOnceShown(() => element);
  },
};
