import type { ApiReply, ApiRequest, BackendErrorBody } from './types';

export const NETWORK_ERROR_MESSAGE = 'Network Error';

/** A failed call: refused by the back end (`response`), or without any reply. */
export class ApiError extends Error {
  override readonly name = 'ApiError';

  constructor(
    message: string,
    readonly request: ApiRequest,
    readonly response?: ApiReply<BackendErrorBody | undefined>,
  ) {
    super(message);
  }
}

export const isApiError = (error: unknown): error is ApiError => error instanceof ApiError;
