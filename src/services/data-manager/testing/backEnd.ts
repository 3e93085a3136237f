import type { DataSource } from 'src/config/types';
import { API_CONFIG } from 'src/environments/apiConfig';
import { type BackEndSession, bindSession } from 'src/services/http/session';

const { routes } = API_CONFIG('PROD');
bindSession({ getRoutes: () => routes, getViewer: () => 'a viewer' } as BackEndSession);

export const send = jest.spyOn(globalThis, 'fetch');

export function mockResponse(body: unknown, status = 200) {
  send.mockReset();
  send.mockImplementation(async () => new Response(JSON.stringify(body), { status }));
}

/** The last request that was sent. */
export function sent() {
  const [url, options] = send.mock.lastCall ?? [];
  const { pathname, searchParams } = new URL(String(url));
  return { pathname, query: Object.fromEntries(searchParams), headers: options?.headers, body: options?.body };
}

export const aSource = (
  Service: string,
  method: string,
  filter: string[] = [],
  size?: number | string,
): DataSource => ({
  Service,
  request: { method },
  params: { filter, size },
});
