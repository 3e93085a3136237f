import { APPLICATION_ERRORS, type ApplicationErrorRecord } from 'src/services/errors/applicationErrors';
import type { BackendErrorBody } from 'src/services/http/types';

/** A failed request, or a failure outside HTTP that has only a code, as that of a web page. */
export interface RequestFailure {
  code?: string | number;
  message?: string;
  response?: { status?: number; data?: BackendErrorBody };
}

function sessionErrorCode(backendCode: number, isTokenRefresh: boolean) {
  if (backendCode === 1100) return isTokenRefresh ? 'AA04' : 'AA05';
  if (backendCode === 1108) return 'AA07';
  return backendCode > 1100 && backendCode < 1200 ? 'AA06' : 'AA11';
}

function applicationErrorCode(status: number | undefined, backendCode: number, isTokenRefresh: boolean) {
  if (status === 400) return 'AA03';
  if (status === 401) return sessionErrorCode(backendCode, isTokenRefresh);
  if (status === 403) return backendCode === 1301 ? 'AP01' : 'AP02';
  if (status === 404 && backendCode === 1400) return 'AA08';
  return status !== undefined && status >= 500 && status < 600 ? 'AA09' : 'AA01';
}

/**
 * Tells a failed sign-in or session refresh as an application error: shown by a dialog and recorded. The texts are
 * translated already, and the body is the server's own message. What the body says wins over the response around it.
 */
export function getNewRelicError(
  error: RequestFailure,
  translate: (key: string) => string,
  isTokenRefresh = false,
): ApplicationErrorRecord {
  const body = error.response?.data;
  const backendCode = body?.errorCode || Number(error.code) || 0;
  const status = body?.httpCode || error.response?.status;
  const detail = `${status ?? 'N/A'}${backendCode ? `- ${backendCode}` : ''}`;

  const code = applicationErrorCode(status, backendCode, isTokenRefresh);
  const { messageExtra1, messageExtra3 }: ApplicationErrorRecord = APPLICATION_ERRORS[code];
  return {
    message: `${code} (${detail})`,
    messageExtra1: translate(messageExtra1),
    messageExtra2: body?.message || error.message || '',
    ...(messageExtra3 && { messageExtra3: translate(messageExtra3) }),
    messageErrorCode: code,
  };
}
