import type { HostInstance } from 'react-native';
import { moveReaderFocus } from '../accessibility';
import type { KeyboardFocus } from './types';

/** If the last press is older than this, something else has opened the next screen. */
const OPENING_MS = 1000;
/** After this time, the screen or sheet above has disappeared, and the element can take the focus. */
const CLOSING_MS = 600;

const savedFocus = new Map<string, WeakRef<HostInstance>>();
let pressed: { element: WeakRef<HostInstance>; atMs: number } | undefined;
let returning: ReturnType<typeof setTimeout> | undefined;

export const keyboardFocus: KeyboardFocus = {
  trackPress: (handler) => (event) => {
    // The user has gone on, so the focus must not return any more.
    clearTimeout(returning);
    // Component tests press without an event.
    const element = event?.currentTarget;
    if (element) pressed = { element: new WeakRef(element), atMs: Date.now() };
    handler?.(event);
  },
  save(screen) {
    if (pressed && Date.now() - pressed.atMs < OPENING_MS) savedFocus.set(screen, pressed.element);
  },
  restore(screen) {
    const last = savedFocus.get(screen);
    savedFocus.delete(screen);
    if (!last) return;
    clearTimeout(returning);
    returning = setTimeout(() => moveReaderFocus(last.deref() ?? null), CLOSING_MS);
  },
  passOn(sheet) {
    const element = savedFocus.get(sheet);
    savedFocus.delete(sheet);
    if (element) pressed = { element, atMs: Date.now() };
  },
  moveTo() {},
};
