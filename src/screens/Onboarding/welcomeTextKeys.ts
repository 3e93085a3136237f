import { keyMirror } from 'src/translations/keys/keyMirror';

export const WELCOME_TEXT_KEYS = keyMirror(
  'WELCOME_SCREEN_HEADER',
  'WELCOME_SCREEN_SUBHEADER',
  'LOGIN_BUTTON',
  'BUTTON_REGISTER_ACCOUNT',
  'ENTER_AS_GUEST_BUTTON',
);
