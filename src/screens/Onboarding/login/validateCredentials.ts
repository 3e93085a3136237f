import { LOGIN_TEXT_KEYS } from 'src/translations/keys/loginTextKeys';

/** Written without ambiguity, so that a long malicious text can't make matching slow. */
const EMAIL = /^\w+(?:[.-]\w+)*@\w+(?:[.-]\w+)*\.\w{2,3}$/;

/** The text key of what is wrong, or the empty text. */
export const validateEmail = (email: string): string =>
  EMAIL.test(email) ? '' : LOGIN_TEXT_KEYS.SCREEN_EMAILFIELD_INCORRECT;

export const validatePassword = (password: string): string => (password ? '' : LOGIN_TEXT_KEYS.SCREEN_SIGNIN_PASSWORD);
