import type { KeyboardFocus } from './types';

export const keyboardFocus: KeyboardFocus = { leave() {}, comeBack() {}, goOnAt() {} };
