/** The numeric codes of failed replies that the client acts on. */
export const BACKEND_CODE = {
  SESSION_REFUSED: 1100,
  TOKEN_EXPIRED: 1107,
  ACCOUNT_REFUSED: 1108,
  TOO_MANY_STREAMS: 1301,
  ACCOUNT_UNKNOWN: 1400,
  PROFILE_DELETED: 1405,
} as const;

/** All refusals that have to do with signing in. */
export const isSignInCode = (code: number) => code >= BACKEND_CODE.SESSION_REFUSED && code < 1200;
