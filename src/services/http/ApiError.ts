import type { ApiRequest, BackendErrorBody, RawResponse } from './types';

export const NETWORK_ERROR_MESSAGE = 'Network Error';

/** A failed request. `response` is undefined if the back end has not responded. */
export class ApiError extends Error {
  override readonly name = 'ApiError';

  constructor(
    message: string,
    readonly request: ApiRequest,
    readonly response?: RawResponse<BackendErrorBody | undefined>,
  ) {
    super(message);
  }
}

export const isApiError = (error: unknown): error is ApiError => error instanceof ApiError;

/** The request took too long, or there were too many of them. */
const TEMPORARY_REFUSALS = [408, 429];

/** Whether the back end would refuse the same request again. False after any other failure. */
export const isFinalRefusal = (status = 0) => status >= 400 && status < 500 && !TEMPORARY_REFUSALS.includes(status);
