import { isApiError } from './ApiError';

/** What a log may tell of a failure: an `ApiError` also holds the request as it was sent, with the user's token. */
export function failureFacts(error: unknown) {
  if (!isApiError(error)) return { message: error instanceof Error ? error.message : String(error) };
  const { message, response } = error;
  return { message, status: response?.status, errorCode: response?.data?.errorCode };
}
