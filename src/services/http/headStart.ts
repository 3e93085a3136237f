import type { ApiError } from './ApiError';
import type { ApiRequest, ApiResponse } from './types';

/** A reply that waits longer for its reader may have become untrue. */
const FRESH_FOR_MS = 5000;

const replies = new Map<string, Promise<ApiResponse>>();
let isAsking = false;

/**
 * Sends the requests that `ask` makes at once before their replies are needed. Whoever then makes the same request gets
 * that reply, once. `ask` itself hears nothing of them.
 */
export function askAhead(ask: () => unknown) {
  isAsking = true;
  try {
    ask();
  } finally {
    isAsking = false;
  }
}

export const isAskingAhead = () => isAsking;

/** Sends the request, unless a reply to it is waiting already. */
export function sendAhead(request: ApiRequest, send: () => Promise<ApiResponse>): Promise<never> {
  const name = nameOf(request);
  if (!replies.has(name)) {
    const reply = send();
    replies.set(name, reply);
    const forget = () => {
      if (replies.get(name) === reply) replies.delete(name);
    };
    // Who asks after a failure may have better luck.
    reply.then(() => void setTimeout(forget, FRESH_FOR_MS), forget);
  }
  return new Promise(() => {});
}

/** Nothing when the request has not been sent ahead. */
export function takeReply(request: ApiRequest, send: () => Promise<ApiResponse>): Promise<ApiResponse> | undefined {
  if (replies.size === 0) return undefined;
  const name = nameOf(request);
  const reply = replies.get(name);
  replies.delete(name);
  return reply?.catch((error: ApiError) => {
    // The back end may have refused only because it was asked too early. An expired token stays one.
    if (error.response && error.response.status !== 401) return send();
    throw error;
  });
}

const nameOf = ({ method, url, params, headers }: ApiRequest) => JSON.stringify([method, url, params, headers]);
