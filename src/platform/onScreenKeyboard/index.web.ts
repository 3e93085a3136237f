import { Keyboard } from 'react-native';

/** Only touch screens have one. Who types on a real keyboard may be in the middle of a word, and needs the field. */
export function hideOnScreenKeyboard() {
  if (matchMedia('(pointer: coarse)').matches) Keyboard.dismiss();
}
