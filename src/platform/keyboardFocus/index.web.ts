import { focusInPlace } from '../root/scrollFocusedIntoView';
import type { KeyboardFocus } from './types';

/**
 * The time limit for setting the focus if another element has it. A screen that becomes visible again needs a moment
 * until its elements can take the focus.
 */
const APPEARING_MS = 500;
/** The time limit for setting the focus if no element has it. The screen may have to load its content first. */
const LOADING_MS = 10_000;

interface Pressed {
  element: WeakRef<Element>;
  testId?: string;
}

const savedFocus = new Map<string, Pressed>();
let pressed: Pressed | undefined;
let isByKey = false;

function rememberPress(event: Event) {
  // Browsers also send a click event for a press by key. Its `detail`, the number of clicks, is 0.
  isByKey = event instanceof KeyboardEvent || (event instanceof MouseEvent && event.detail === 0);
  const element = document.activeElement;
  pressed =
    element && element !== document.body ? { element: new WeakRef(element), testId: testIdOf(element) } : undefined;
}

// Each press is remembered when it happens. `save` would be too late to look for the pressed element, because the next
// screen may already have taken the focus.
for (const type of ['keydown', 'click']) globalThis.addEventListener?.(type, rememberPress, true);

const testIdOf = (element: Element) => element.getAttribute('data-testid') ?? undefined;

/** Returns the pressed element, or the one that replaced it if it was rendered anew. */
function findAgain({ element, testId }: Pressed): Element | undefined {
  const same = element.deref();
  if (same?.isConnected || !testId) return same;
  const rerendered = document.querySelectorAll(`[data-testid="${CSS.escape(testId)}"]`);
  return rerendered.length === 1 ? rerendered[0] : undefined;
}

function focusOnceShown(find: () => unknown, sinceMs = performance.now()) {
  const element = find();
  if (element instanceof HTMLElement) focusInPlace(element);
  if (element && document.activeElement === element) return;
  const waitedMs = performance.now() - sinceMs;
  if (waitedMs > (document.activeElement === document.body ? LOADING_MS : APPEARING_MS)) return;
  requestAnimationFrame(() => focusOnceShown(find, sinceMs));
}

export const keyboardFocus: KeyboardFocus = {
  trackPress: (handler) => handler,
  save(screen) {
    if (pressed) savedFocus.set(screen, pressed);
  },
  restore(screen) {
    const last = savedFocus.get(screen);
    savedFocus.delete(screen);
    if (last) focusOnceShown(() => findAgain(last));
  },
  passOn(sheet) {
    pressed = savedFocus.get(sheet) ?? pressed;
    savedFocus.delete(sheet);
  },
  moveTo(element) {
    if (isByKey && element) focusOnceShown(() => element);
  },
};
