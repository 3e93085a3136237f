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
  /** Finds the element that replaces it if it is rendered anew. */
  selector?: string;
}

const savedFocus = new Map<string, Pressed>();
let pressed: Pressed | undefined;
let isByKey = false;

function rememberPress(event: Event) {
  // Browsers also send a click event for a press by key. Its `detail`, the number of clicks, is 0.
  isByKey = event instanceof KeyboardEvent || (event instanceof MouseEvent && event.detail === 0);
  const element = document.activeElement;
  pressed =
    element && element !== document.body ? { element: new WeakRef(element), selector: selectorOf(element) } : undefined;
}

// Each press is remembered when it happens. `save` would be too late to look for the pressed element, because the next
// screen may already have taken the focus.
for (const type of ['keydown', 'click']) globalThis.addEventListener?.(type, rememberPress, true);

function onlyMatch(selector: string): Element | undefined {
  const matches = document.querySelectorAll(selector);
  return matches.length === 1 ? matches[0] : undefined;
}

/**
 * Returns a selector by the element's test id, or by its label if it has none. If other elements have the same one, this
 * returns undefined: one of them could be the only match later, and would get the focus by mistake.
 */
function selectorOf(element: Element): string | undefined {
  const name = element.hasAttribute('data-testid') ? 'data-testid' : 'aria-label';
  const selector = `[${name}="${CSS.escape(element.getAttribute(name) ?? '')}"]`;
  return onlyMatch(selector) === element ? selector : undefined;
}

/** Returns the pressed element, or the one that replaced it if it was rendered anew. */
function findAgain({ element, selector }: Pressed): Element | undefined {
  const same = element.deref();
  return same?.isConnected || !selector ? same : onlyMatch(selector);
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
