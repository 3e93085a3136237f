import { Keyboard } from 'react-native';

/**
 * Hides the on-screen keyboard, which only touch screens have. With a real keyboard, `Keyboard.dismiss` would take the
 * focus from the text field while the user may still be typing.
 */
export function hideOnScreenKeyboard() {
  if (matchMedia('(pointer: coarse)').matches) Keyboard.dismiss();
}
