import type { HostInstance } from 'react-native';
import { moveReaderFocus } from '../accessibility';
import type { KeyboardFocus } from './types';

/** If the last press is older than this, something else has opened the next screen. */
const OPENING_MS = 1000;
/** Until then, the screen or sheet above has disappeared, and the element can take the focus. */
const CLOSING_MS = 600;

const savedFocus = new Map<string, WeakRef<HostInstance>>();
let pressed: { element: WeakRef<HostInstance>; atMs: number } | undefined;

export const keyboardFocus: KeyboardFocus = {
  trackPress: (onPress) => (event) => {
    pressed = { element: new WeakRef(event.currentTarget), atMs: Date.now() };
    onPress?.(event);
  },
  save(screen) {
    if (pressed && Date.now() - pressed.atMs < OPENING_MS) savedFocus.set(screen, pressed.element);
  },
  restore(screen) {
    const last = savedFocus.get(screen);
    savedFocus.delete(screen);
    if (last) setTimeout(() => moveReaderFocus(last.deref() ?? null), CLOSING_MS);
  },
  moveTo() {},
};
