/** The numeric error codes of the back end that the client handles. */
export const BACKEND_CODE = {
  SESSION_REFUSED: 1100,
  TOKEN_EXPIRED: 1107,
  ACCOUNT_REFUSED: 1108,
  TOO_MANY_STREAMS: 1301,
  ACCOUNT_UNKNOWN: 1400,
  PROFILE_DELETED: 1405,
} as const;

/** Whether the back end has refused a request for a reason that has to do with signing in. */
export const isSignInCode = (code: number) => code >= BACKEND_CODE.SESSION_REFUSED && code < 1200;

/** The back end also has an error name for each operation. The client handles none of these. */

export const PostLoginErrorCodes = {
  ERR_AUTH_CREDENTIALS: 'ERR_AUTH_CREDENTIALS',
  ERR_AUTH_AUTOLOGIN_FAILED: 'ERR_AUTH_AUTOLOGIN_FAILED',
  ERR_AUTH_INVALID_CREDENTIALS: 'ERR_AUTH_INVALID_CREDENTIALS',
  ERR_AUTH_UPDATE_CONTRACT: 'ERR_AUTH_UPDATE_CONTRACT',
  ERR_AUTH_GET_CONTRACT: 'ERR_AUTH_GET_CONTRACT',
} as const;

export const PostLogoutErrorCodes = { ERR_AUTH_LOGOUT_FAILED: 'ERR_AUTH_LOGOUT_FAILED' } as const;
export const PostAccountErrorCodes = { ERR_ACCOUNT_FAILED: 'ERR_ACCOUNT_FAILED' } as const;
export const PostCatalogErrorCodes = { ERR_CATALOG: 'ERR_CATALOG' } as const;
export const PostPinChangeErrorCodes = { ERR_PROFILE_PIN_CHANGE_FAILED: 'ERR_PROFILE_PIN_CHANGE_FAILED' } as const;
export const PostPinVerifyErrorCodes = { ERR_PROFILE_PIN_VERIFY_FAILED: 'ERR_PROFILE_PIN_VERIFY_FAILED' } as const;
export const PostPinResetErrorCodes = { ERR_PROFILE_PIN_RESET_FAILED: 'ERR_PROFILE_PIN_RESET_FAILED' } as const;
export const UnauthorizedErrorCode = { ERR_UNAUTHORIZED: 'ERR_UNAUTHORIZED' } as const;

export const EntitlementErrorCodes = {
  ERR_ENTITLEMENT_GEO_BLOCKED: 'ERR_ENTITLEMENT_GEO_BLOCKED',
  ERR_ENTITLEMENT_DEVICE_LIMIT_REACHED: 'ERR_ENTITLEMENT_DEVICE_LIMIT_REACHED',
  ERR_ENTITLEMENT_NOT_ENTITLED: 'ERR_ENTITLEMENT_NOT_ENTITLED',
  ERR_ENTITLEMENT_GENERIC: 'ERR_ENTITLEMENT_GENERIC',
  ERR_ENTITLEMENT_CONTENT_NOT_FOUND: 'ERR_ENTITLEMENT_CONTENT_NOT_FOUND',
} as const;

export const GenericMLErrorCodes = { ERR_ML_UNKNOWN: 'ERR_ML_UNKNOWN' } as const;
export const ValidationErrorCodes = { ERR_INVALID_REQUEST: 'ERR_INVALID_REQUEST' } as const;
