import type { EmailAuth } from './types';

export type { EmailUser } from './types';

/** The operator signs its users in on the web; no build so far carries a client of an e-mail sign-in. */
export const emailAuth: EmailAuth = {
  signInWithEmailAndPassword: () => Promise.reject(new Error('E-mail sign-in is not available')),
};
