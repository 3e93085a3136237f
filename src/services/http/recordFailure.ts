import { monitoringAgent } from 'src/platform/monitoringAgent';
import { isApiError } from './ApiError';

/** Reports a request to monitoring if the back end had an error or didn't respond. A refusal (4xx) is not reported. */
export function recordFailure(error: unknown, startedMs: number): void {
  // Without an address nothing was sent.
  if (!isApiError(error) || !error.request.url) return;
  const { method, url } = error.request;
  const status = error.response?.status;
  if (status === undefined || status >= 500) {
    monitoringAgent.recordFailedRequest({ method, url, status, durationMs: Date.now() - startedMs });
  }
}
