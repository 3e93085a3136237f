import { monitoringAgent } from 'src/platform/monitoringAgent';
import { isApiError } from './ApiError';

/** Tells monitoring of a call that the back end has failed or not answered. A refusal is an answer. */
export function recordFailure(error: unknown, startedMs: number): void {
  // Without an address nothing was sent.
  if (!isApiError(error) || !error.request.url) return;
  const { method, url } = error.request;
  const status = error.response?.status;
  if (status === undefined || status >= 500) {
    monitoringAgent.recordFailedRequest({ method, url, status, durationMs: Date.now() - startedMs });
  }
}
