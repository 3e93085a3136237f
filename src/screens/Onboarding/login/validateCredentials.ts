import { LOGIN_TEXT_KEYS } from 'src/translations/keys/loginTextKeys';

/**
 * The pattern can match a text in only one way. If there were many ways, a long malicious text could make the check
 * very slow, because all of them would be tried.
 */
const EMAIL = /^\w+(?:[.-]\w+)*@\w+(?:[.-]\w+)*\.\w{2,3}$/;

/** Returns the text key of the error, or an empty text. */
export const validateEmail = (email: string): string =>
  EMAIL.test(email) ? '' : LOGIN_TEXT_KEYS.SCREEN_EMAILFIELD_INCORRECT;

export const validatePassword = (password: string): string => (password ? '' : LOGIN_TEXT_KEYS.SCREEN_SIGNIN_PASSWORD);
