import { APPLICATION_ERRORS, type ApplicationErrorRecord } from 'src/services/errors/applicationErrors';
import { BACKEND_CODE } from 'src/services/errors/backendCodes';
import { isApiError, NETWORK_ERROR_MESSAGE } from 'src/services/http/ApiError';

/** Why a report was refused or has failed. */
export interface ReportFailure {
  status?: number;
  backendCode?: number;
}

/**
 * Returns why a report has failed. Returns undefined if the connection was lost, because that must not stop the next
 * reports.
 */
export function reportFailureOf(error: unknown): ReportFailure | undefined {
  if (!isApiError(error)) return {};
  if (error.message === NETWORK_ERROR_MESSAGE) return undefined;
  const { status, data } = error.response ?? {};
  return { status: data?.httpCode ?? status, backendCode: data?.errorCode };
}

/** Returns the message for an account that uses too many streams or devices, and null for other failures. */
export function getConcurrencyError(
  failure: ReportFailure | undefined,
  translate: (textKey: string) => string,
): ApplicationErrorRecord | null {
  if (failure?.status !== 403) return null;
  const { status, backendCode } = failure;
  const { message, messageExtra1, messageExtra2, messageExtra3, messageErrorCode } =
    APPLICATION_ERRORS[backendCode === BACKEND_CODE.TOO_MANY_STREAMS ? 'AP01' : 'AP02'];
  return {
    message: `${message} (${status}${backendCode ? `- ${backendCode}` : ''})`,
    messageExtra1: translate(messageExtra1),
    messageExtra2: translate(messageExtra2),
    messageExtra3: translate(messageExtra3 ?? ''),
    messageErrorCode,
  };
}
