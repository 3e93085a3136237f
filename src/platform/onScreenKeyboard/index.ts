import { Keyboard } from 'react-native';

/** Gives the screen back to what stands under the keyboard. */
export const hideOnScreenKeyboard = () => Keyboard.dismiss();
