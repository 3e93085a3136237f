import { keysNamed } from 'src/translations/keys/keysNamed';

export const WELCOME_TEXT_KEYS = keysNamed(
  'WELCOME_SCREEN_HEADER',
  'WELCOME_SCREEN_SUBHEADER',
  'LOGIN_BUTTON',
  'BUTTON_REGISTER_ACCOUNT',
  'ENTER_AS_GUEST_BUTTON',
);
