import type { ConfigHeader, ConfigParam } from 'cclib/configConfiguration';
import { createRequestInit, withinTimeLimit } from 'cclib/connection/webRequest';
import type { RemoteResponse, RequestConfig } from './requestConfig';

const byKey = (entries: readonly (ConfigHeader | ConfigParam)[]): Map<string, string> =>
  new Map(entries.map(({ key, value }) => [key, value]));

function urlWithParams({ url, params }: RequestConfig): string {
  const query = [...byKey(params)].map((entry) => entry.map(encodeURIComponent).join('=')).join('&');
  return query === '' ? url : `${url}${url.includes('?') ? '&' : '?'}${query}`;
}

/** Rejects when no whole answer arrives within the request's time limit; any status is an answer. */
export const sendRequest = (request: RequestConfig): Promise<RemoteResponse> =>
  withinTimeLimit(request.timeout, async (signal) => {
    const { headers, method } = request;
    const response = await fetch(
      urlWithParams(request),
      createRequestInit({ method: method.name, mode: 'cors', headers: Object.fromEntries(byKey(headers)), signal }),
    );
    // The text as it came: parsing and writing it again would lose the order of its keys.
    return { body: await response.text(), statusCode: response.status, eTag: response.headers.get('etag') ?? '' };
  });
