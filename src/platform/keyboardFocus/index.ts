import type { KeyboardFocus } from './types';

export const keyboardFocus: KeyboardFocus = { save() {}, restore() {}, moveTo() {} };
