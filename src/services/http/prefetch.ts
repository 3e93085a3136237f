import type { ApiError } from './ApiError';
import type { ApiRequest, ApiResponse } from './types';

/** A reply that nobody has used within this time is dropped, because it may be out of date. */
const MAX_AGE_MS = 5000;

const responses = new Map<string, Promise<ApiResponse>>();
let isAsking = false;

/**
 * Sends the requests that `ask` makes, before their replies are needed. `ask` must make all of them before it returns.
 * The promises that it gets never settle. Instead, each reply goes to the first caller that later makes the same
 * request.
 */
export function prefetch(ask: () => unknown) {
  isAsking = true;
  try {
    ask();
  } finally {
    isAsking = false;
  }
}

export const isPrefetching = () => isAsking;

/**
 * Sends the request, unless the same one has already been sent ahead. The returned promise never settles, because `ask`
 * must not use the reply.
 */
export function sendPrefetch(request: ApiRequest, send: () => Promise<ApiResponse>): Promise<never> {
  const name = nameOf(request);
  if (!responses.has(name)) {
    const response = send();
    responses.set(name, response);
    const forget = () => {
      if (responses.get(name) === response) responses.delete(name);
    };
    // A failure is dropped at once, so that the next caller sends the request again.
    response.then(() => void setTimeout(forget, MAX_AGE_MS), forget);
  }
  return new Promise(() => {});
}

/** Returns the reply to a request that was sent ahead, or undefined if it was not. */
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
