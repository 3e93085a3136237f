import type { ApiError } from './ApiError';
import type { ApiRequest, ApiResponse } from './types';

/** A response that nobody has used within this time is dropped, because it may be out of date. */
const MAX_AGE_MS = 5000;

const responses = new Map<string, Promise<ApiResponse>>();
let isRunning = false;

/**
 * Sends the requests of `makeRequests` before their responses are needed. `makeRequests` must make all of them before
 * it returns. The promises that it gets never settle. Instead, each response goes to the first caller that later makes
 * the same request.
 */
export function prefetch(makeRequests: () => unknown) {
  isRunning = true;
  try {
    makeRequests();
  } finally {
    isRunning = false;
  }
}

export const isPrefetching = () => isRunning;

/**
 * Sends the request, unless the same one has already been prefetched. The returned promise never settles, because the
 * code that prefetches must not use the response.
 */
export function sendPrefetch(request: ApiRequest, send: () => Promise<ApiResponse>): Promise<never> {
  const name = nameOf(request);
  if (!responses.has(name)) {
    const response = send();
    responses.set(name, response);
    const dropResponse = () => {
      if (responses.get(name) === response) responses.delete(name);
    };
    // A failure is dropped at once, so that the next caller sends the request again.
    response.then(() => void setTimeout(dropResponse, MAX_AGE_MS), dropResponse);
  }
  return new Promise(() => {});
}

/** Returns the response to a request that was prefetched, or undefined if it was not. */
export function takePrefetched(
  request: ApiRequest,
  send: () => Promise<ApiResponse>,
): Promise<ApiResponse> | undefined {
  if (responses.size === 0) return undefined;
  const name = nameOf(request);
  const response = responses.get(name);
  responses.delete(name);
  return response?.catch((error: ApiError) => {
    // Perhaps the back end has refused the request only because it came too early, so send it again now. Status 401
    // means that the token has expired: the same request would be refused again.
    if (error.response && error.response.status !== 401) return send();
    throw error;
  });
}

const nameOf = ({ method, url, params, headers }: ApiRequest) => JSON.stringify([method, url, params, headers]);
