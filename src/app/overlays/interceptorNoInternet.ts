import { type ApiError, NETWORK_ERROR_MESSAGE } from 'src/services/http/ApiError';
import { httpClient } from 'src/services/http/httpClient';
import type { ApiResponse } from 'src/services/http/types';

type VisibilitySetter = (isVisible: boolean) => void;

let pausedRequests: (() => void)[] = [];
let setVisible: VisibilitySetter | undefined;

/** Registers the function that shows and hides the dialog. Returns a function that unregisters it. */
export function bindNoInternetModal(setter: VisibilitySetter) {
  setVisible = setter;
  return () => {
    setVisible = undefined;
  };
}

export function resumePausedRequests() {
  const resumed = pausedRequests;
  pausedRequests = [];
  for (const resume of resumed) resume();
}

/**
 * Creates the response and error handlers for an HTTP client whose requests should wait for the connection instead of
 * failing. Only tests use them today.
 */
export function interceptorNoInternet() {
  const onResponse = (response: ApiResponse): ApiResponse => {
    setVisible?.(false);
    return response;
  };

  const onFailure = async (error: ApiError): Promise<ApiResponse | undefined> => {
    const { request, message } = error;
    // A missing dictionary needs no dialog: the client shows its built-in texts.
    if (request.url?.includes('/lang')) return undefined;
    if (message !== NETWORK_ERROR_MESSAGE || !request.url || request.url === 'undefined') {
      setVisible?.(false);
      throw error;
    }
    setVisible?.(true);
    await new Promise<void>((resume) => pausedRequests.push(resume));
    return httpClient(request);
  };

  return [onResponse, onFailure] as const;
}
