import { applicationErrorCode } from 'src/services/errors/applicationErrorCode';
import { APPLICATION_ERRORS, type ApplicationErrorRecord } from 'src/services/errors/applicationErrors';
import { BACKEND_CODE } from 'src/services/errors/backendCodes';
import { NETWORK_ERROR_MESSAGE } from 'src/services/http/ApiError';
import type { BackendErrorBody } from 'src/services/http/types';

/** A failed request, or another failure that only has a code, such as that of a web page. */
export interface RequestFailure {
  code?: string | number;
  message?: string;
  response?: { status?: number; data?: BackendErrorBody };
}

/**
 * Converts a failed sign-in or session refresh to an application error, for a dialog and for an error record. The title
 * is already translated. `messageExtra2` is the server's own message, in English, and only for the error record. The
 * dialog shows `description`. Codes in the response's body have priority over the HTTP status.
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

  const code = applicationErrorCode({ status, backendCode, isTokenRefresh });
  const { messageExtra1, messageExtra3 }: ApplicationErrorRecord = APPLICATION_ERRORS[code];
  return {
    message: `${code} (${detail})`,
    messageExtra1: translate(messageExtra1),
    messageExtra2: body?.message || error.message || '',
    ...(messageExtra3 && { messageExtra3: translate(messageExtra3) }),
    messageErrorCode: code,
    description: descriptionOf(error, code),
  };
}

/** The advice for the user, as a text key. */
function descriptionOf({ response, message }: RequestFailure, code: keyof typeof APPLICATION_ERRORS): string {
  const { AA03, AA04, AN01 } = APPLICATION_ERRORS;
  if (!response && message === NETWORK_ERROR_MESSAGE) return AN01.messageExtra2;
  // The text of AA06 says that there is no subscription, but a session also expires with one.
  if (response?.data?.errorCode === BACKEND_CODE.TOKEN_EXPIRED) return AA04.messageExtra2;
  // Some codes have a text that is wrong here. AA01 advises to restart the router, although the server has responded.
  // AP01 and AP02 advise to watch another title, although the user is signing in.
  return (response && ['AA01', 'AP01', 'AP02'].includes(code) ? AA03 : APPLICATION_ERRORS[code]).messageExtra2;
}
