import { APPLICATION_ERRORS, type ApplicationErrorRecord } from 'src/services/errors/applicationErrors';
import { BACKEND_CODE } from 'src/services/errors/backendCodes';
import { isApiError, NETWORK_ERROR_MESSAGE } from 'src/services/http/ApiError';

/** What is known of a refused or failed report. */
export interface ReportFailure {
  status?: number;
  backendCode?: number;
}

/** Nothing for a lost connection: the session goes on as if the report had not been due. */
export function reportFailureOf(error: unknown): ReportFailure | undefined {
  if (!isApiError(error)) return {};
  if (error.message === NETWORK_ERROR_MESSAGE) return undefined;
  const { status, data } = error.response ?? {};
  return { status: data?.httpCode ?? status, backendCode: data?.errorCode };
}

/** What the user reads when the account plays on too many streams or devices; null for other failures. */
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
