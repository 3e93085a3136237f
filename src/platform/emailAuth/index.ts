import { buildSettings } from 'src/environments/buildSettings';
import { postJson } from '../postJson';
import type { EmailAuth } from './types';

export type { EmailUser } from './types';

const ADDRESS = 'https://identitytoolkit.googleapis.com/v1/accounts:signInWithPassword';

/** Signs in with Firebase Authentication. Its library would only add what the client has no use for. */
export const emailAuth: EmailAuth = {
  async signInWithEmailAndPassword(email, password) {
    const { EMAIL_SIGN_IN_KEY } = buildSettings;
    if (!EMAIL_SIGN_IN_KEY) throw new Error('E-mail sign-in is not available');
    const credentials = { email, password, returnSecureToken: true };
    const { text } = await postJson(`${ADDRESS}?key=${encodeURIComponent(EMAIL_SIGN_IN_KEY)}`, credentials);
    const { localId, idToken } = JSON.parse(text);
    // A user with a second factor is named before it has been asked for: only the token says that the sign-in is complete.
    if (typeof localId !== 'string' || !idToken) throw new Error('The e-mail sign-in was refused');
    return { userId: localId, email };
  },
};
