import { buildSettings } from 'src/environments/buildSettings';
import { postJson } from '../postJson';
import type { EmailAuth } from './types';

export type { EmailUser } from './types';

const SIGN_IN_URL = 'https://identitytoolkit.googleapis.com/v1/accounts:signInWithPassword';

/**
 * Signs in with Firebase Authentication. One request is all that the client needs, so it doesn't use Firebase's
 * library.
 */
export const emailAuth: EmailAuth = {
  async signInWithEmailAndPassword(email, password) {
    const { EMAIL_SIGN_IN_KEY } = buildSettings;
    if (!EMAIL_SIGN_IN_KEY) throw new Error('E-mail sign-in is not available');
    const credentials = { email, password, returnSecureToken: true };
    const { text } = await postJson(`${SIGN_IN_URL}?key=${encodeURIComponent(EMAIL_SIGN_IN_KEY)}`, credentials);
    const { localId, idToken } = JSON.parse(text);
    // If the account has a second factor, the response names the user before that factor was checked. Only a response
    // with a token means that the sign-in is complete.
    if (typeof localId !== 'string' || !idToken) throw new Error('The e-mail sign-in was refused');
    return { userId: localId, email };
  },
};
