import type { APPLICATION_ERRORS } from './applicationErrors';
import { BACKEND_CODE, isSignInCode } from './backendCodes';

interface Refusal {
  status: number | undefined;
  /** 0 if the response has no code. */
  backendCode: number;
  isTokenRefresh: boolean;
}

/** The code of the application error to show for a rejected request. */
export function applicationErrorCode({
  status,
  backendCode,
  isTokenRefresh,
}: Refusal): keyof typeof APPLICATION_ERRORS {
  if (status === 400) return 'AA03';
  if (status === 401) return sessionErrorCode(backendCode, isTokenRefresh);
  if (status === 403) return backendCode === BACKEND_CODE.TOO_MANY_STREAMS ? 'AP01' : 'AP02';
  if (status === 404 && backendCode === BACKEND_CODE.ACCOUNT_UNKNOWN) return 'AA08';
  return status !== undefined && status >= 500 && status < 600 ? 'AA09' : 'AA01';
}

function sessionErrorCode(backendCode: number, isTokenRefresh: boolean) {
  if (backendCode === BACKEND_CODE.SESSION_REFUSED) return isTokenRefresh ? 'AA04' : 'AA05';
  if (backendCode === BACKEND_CODE.ACCOUNT_REFUSED) return 'AA07';
  return isSignInCode(backendCode) ? 'AA06' : 'AA11';
}
