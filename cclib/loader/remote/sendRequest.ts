import type { ConfigHeader, ConfigParam } from 'cclib/configConfiguration';
import { createRequestInit, withTimeout } from 'cclib/connection/webRequest';
import type { RemoteResponse, RequestConfig } from './requestConfig';

const byKey = (entries: readonly (ConfigHeader | ConfigParam)[]): Map<string, string> =>
  new Map(entries.map(({ key, value }) => [key, value]));

function urlWithParams({ url, params }: RequestConfig): string {
  const query = [...byKey(params)].map((entry) => entry.map(encodeURIComponent).join('=')).join('&');
  return query === '' ? url : `${url}${url.includes('?') ? '&' : '?'}${query}`;
}

/**
 * Sends the request. If `fetch` rejects the address as invalid, its error message repeats the address. That error is
 * replaced, because errors are logged and the address contains the API key.
 */
async function fetchWithSignal(request: RequestConfig, signal: AbortSignal | undefined): Promise<Response> {
  const address = urlWithParams(request);
  const headers = Object.fromEntries(byKey(request.headers));
  try {
    return await fetch(address, createRequestInit({ method: request.method.name, mode: 'cors', headers, signal }));
  } catch (error) {
    if (String(error).includes(address)) throw new TypeError('The address of the configuration service is unusable');
    throw error;
  }
}

/**
 * Reads the response. The body stays a text, because parsing it and writing it again would change the order of its
 * keys.
 */
const read = async (response: Response): Promise<RemoteResponse> => ({
  body: await response.text(),
  statusCode: response.status,
  eTag: response.headers.get('etag') ?? '',
});

/**
 * Rejects if the complete response doesn't arrive within the request's time limit. A response with an error status
 * doesn't reject.
 */
export const sendRequest = (request: RequestConfig): Promise<RemoteResponse> =>
  withTimeout(request.timeout, async (signal) => read(await fetchWithSignal(request, signal)));

/**
 * Like `sendRequest`, but the time limit only applies until the response begins. The download of the body may take any
 * time.
 */
export const sendRequestForLargeBody = async (request: RequestConfig): Promise<RemoteResponse> =>
  read(await withTimeout(request.timeout, (signal) => fetchWithSignal(request, signal)));
