import { isApiError } from './ApiError';

/**
 * Returns only those fields of an error that are safe to log. An `ApiError` itself must not be logged, because it
 * contains the request with the user's token.
 */
export function loggableError(error: unknown) {
  if (!isApiError(error)) return { message: error instanceof Error ? error.message : String(error) };
  const { message, response } = error;
  return { message, status: response?.status, errorCode: response?.data?.errorCode };
}
