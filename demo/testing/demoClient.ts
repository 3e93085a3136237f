import { startDemo } from '../createDemo';

interface Call {
  method?: string;
  token?: string;
  body?: unknown;
  headers?: Record<string, string>;
  /** The address of a server in front of the demo. */
  url?: string;
}

export const appHeaders = {
  'Content-Type': 'application/json',
  'X-Tavorin-AppVariant': 'TAVORIN',
  'X-Tavorin-DeviceType': 'ANDROID',
  'X-Tavorin-ClientVersion': '1.0.0 (1)',
};

/** The parameters that every request for a row needs. */
export const rowQuery = 'country=no&language=no&entitlementTag=tag&streamType=DASH&offset=0&limit=15';

/** Starts a demo server for a test file. `call` sends a request as the client would. */
export async function startTestDemo(options: Partial<Parameters<typeof startDemo>[0]> = {}) {
  const demo = await startDemo({ port: 0, webRoot: 'no-such-folder', ...options });

  async function call(path: string, { method = 'GET', token, body, headers = appHeaders, url = demo.url }: Call = {}) {
    const response = await fetch(url + path, {
      method,
      redirect: 'manual',
      headers: { ...headers, ...(token && { Authorization: `Bearer ${token}` }) },
      body: body === undefined ? undefined : JSON.stringify(body),
    });
    const text = await response.text();
    const isJson = response.headers.get('content-type')?.startsWith('application/json');
    return {
      status: response.status,
      headers: response.headers,
      text,
      data: isJson && text ? JSON.parse(text) : undefined,
    };
  }

  async function signOnCode(account: string): Promise<string> {
    const { headers } = await call(`/sso/rest/v1/oauth/sign-in?account=${account}&client_id=and-mob-vqno&state=abc`);
    return new URL(headers.get('location') ?? '', demo.url).searchParams.get('code') ?? '';
  }

  async function signIn(account: string) {
    const body = { clientId: 'and-mob-vqno', authCode: await signOnCode(account) };
    const { data } = await call('/v1/authentication/login', { method: 'POST', body });
    return data as { accessToken: string; refreshToken: string; userName: string };
  }

  return { ...demo, call, signOnCode, signIn };
}
