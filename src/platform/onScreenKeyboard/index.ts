import { Keyboard } from 'react-native';

export const hideOnScreenKeyboard = () => Keyboard.dismiss();
