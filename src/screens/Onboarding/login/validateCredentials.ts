import { LOGIN_TEXT_KEYS } from 'src/translations/keys/loginTextKeys';

/** Every text can match in only one way, so that a long malicious text can't make the check slow. */
const EMAIL = /^\w+(?:[.-]\w+)*@\w+(?:[.-]\w+)*\.\w{2,3}$/;

/** Returns the text key of the error, or an empty text. */
export const validateEmail = (email: string): string =>
  EMAIL.test(email) ? '' : LOGIN_TEXT_KEYS.SCREEN_EMAILFIELD_INCORRECT;

export const validatePassword = (password: string): string => (password ? '' : LOGIN_TEXT_KEYS.SCREEN_SIGNIN_PASSWORD);
