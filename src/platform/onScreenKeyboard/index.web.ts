import { Keyboard } from 'react-native';

/**
 * Only touch screens have an on-screen keyboard. With a real keyboard, `Keyboard.dismiss` would take the focus from the
 * text field while the user may still be typing.
 */
export function hideOnScreenKeyboard() {
  if (matchMedia('(pointer: coarse)').matches) Keyboard.dismiss();
}
