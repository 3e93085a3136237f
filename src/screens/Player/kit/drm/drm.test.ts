/*
 * Runs the licence settings against a fake back end, from the playlist through the licence request
 * to the renewal of the session. `start` queues the answers of the licence server and of the
 * login, and records the settings and errors that the player would get. In the iOS tests, `getDRM`
 * has to finish first, because `seen[1]` holds the settings whose `getLicense` is then called.
 * `seen[0]` is the undefined that marks the preparation.
 */
import { overrideOs } from 'src/platform/os';
import type { FairplayDrm } from 'src/platform/video/types';
import { selectEnvConfig } from 'src/store/config/selectors';
import { type FakeResponse, startStore } from 'src/store/testing/startStore';
import { createDRMSettings, type DRMSettings } from './createDRMSettings';

/**
 * The variant line makes the stream count as protected. Without it, the settings would be an empty
 * object with no `getLicense`.
 */
const MASTER = '#EXTM3U\r\n#EXT-X-VERSION:7\r\n#EXT-X-STREAM-INF:BANDWIDTH=1\r\nv.m3u8\r\n';

const STREAM = 'https://cdn/a/master.m3u8';
/**
 * Both login methods share one path, so a renewal is counted whichever of them it uses.
 */
const LOGIN = '/login';

/** Starts a player on `os`. The licence server returns `responses` one after the other. */
function start(os: 'ios' | 'android', ...responses: FakeResponse[]) {
  overrideOs(os);
  // Answers for the next logins. While the queue is empty, a login succeeds with fresh tokens.
  const renewals: FakeResponse[] = [];
  const backEnd = startStore(
    { Auth: { authentication_sso_login: LOGIN, authentication_login: LOGIN } },
    {
      '/a/master.m3u8': () => ({ body: MASTER }),
      '/a/plain.m3u8': () => ({ body: '#EXTM3U' }),
      [LOGIN]: () => renewals.shift() ?? { body: { accessToken: 'fresh', refreshToken: 'fresh' } },
    },
  );
  // The slash in the id `s/1` must arrive encoded, as a single part of the path. Otherwise, no
  // request would match and the queued answers would stay unused.
  const licensePath = `${new URL(selectEnvConfig(backEnd.state()).BASE_URL).pathname}/drm/fairplay/license/s%2F1`;
  const fakeFetch = globalThis.fetch;
  // Each request goes through the store's fake first, so that `requestsTo` can count it. For the
  // licence path, that response is then replaced by the next queued one.
  globalThis.fetch = jest.fn(async (url: string, init: RequestInit) => {
    const response = await fakeFetch(url, init);
    if (new URL(url).pathname !== licensePath) return response;
    const { status = 200, body } = responses.shift() ?? {};
    return new Response(JSON.stringify(body), { status });
  }) as never;

  const seen: DRMSettings[] = [];
  const setErrorMessage = jest.fn();
  const { getDRM } = createDRMSettings({ onChange: (DRM) => seen.push(DRM), setErrorMessage });
  return { ...backEnd, renewals, getDRM, seen, setErrorMessage, licenses: () => backEnd.requestsTo(licensePath) };
}

// The chosen platform is global and would otherwise carry over to the next test.
afterEach(() => overrideOs(undefined));

const refused = (status: number): FakeResponse => ({ status, body: {} });
const granted: FakeResponse = { body: { license: 'licence' } };

// The columns are the queued answers, the licence, the number of requests and the error code,
// which is the negative status. After 500, 500 and 401, two retries have been used, so the 401 is
// shown at once without a renewal.
test.each<[string, FakeResponse[], string | undefined, number, number | undefined]>([
  ['returns a granted licence', [granted], 'licence', 1, undefined],
  ['renews an expired session once', [refused(401), granted], 'licence', 2, undefined],
  ['shows an error after a second refusal', [refused(401), refused(401)], undefined, 2, -401],
  [
    'shows an error for a refusal that follows other failures',
    [refused(500), refused(500), refused(401)],
    undefined,
    3,
    -401,
  ],
  ['shows an error at once if the user has no right to the stream', [refused(403)], undefined, 1, -403],
])('%s', async (_fact, responses, license, requests, code) => {
  const { getDRM, seen, licenses, setErrorMessage } = start('ios', ...responses);
  await getDRM('s/1', STREAM);
  expect(seen[0]).toBeUndefined();
  expect(await (seen[1] as FairplayDrm).getLicense('spc', '', 'skd://abc')).toBe(license);
  expect(licenses()).toHaveLength(requests);
  expect(licenses()[0]?.body).toEqual({ spc: 'spc', keyReference: 'abc' });
  if (code) {
    expect(setErrorMessage).toHaveBeenCalledWith({ error: expect.objectContaining({ code }) });
  } else {
    expect(setErrorMessage).not.toHaveBeenCalled();
  }
});

// The seven answers are used in order: two refusals for the parallel requests, their two licences,
// one refusal whose renewal fails with 503, then a refusal and a licence. The last request can
// renew again because each call of `getLicense` starts with no retries.
test('renews the session each time it has expired, once for all keys, and again after a failed renewal', async () => {
  const responses = [refused(401), refused(401), granted, granted, refused(401), refused(401), granted];
  const { getDRM, seen, renewals, requestsTo } = start('ios', ...responses);
  await getDRM('s/1', STREAM);
  const get = (key: string) => (seen[1] as FairplayDrm).getLicense('spc', '', `skd://${key}`);
  expect(await Promise.all([get('picture'), get('sound')])).toEqual(['licence', 'licence']);
  expect(requestsTo(LOGIN)).toHaveLength(1);
  renewals.push({ status: 503 });
  expect([await get('picture'), await get('picture')]).toEqual([undefined, 'licence']);
});

// The first attempt and three retries make four. After the last, the promise is rejected instead
// of returning undefined.
test('requests a licence four times if the licence server fails', async () => {
  const { getDRM, seen, licenses } = start('ios', refused(500), refused(500), refused(500), refused(500));
  await getDRM('s/1', STREAM);
  await expect((seen[1] as FairplayDrm).getLicense('spc', '', 'skd://abc')).rejects.toThrow('500');
  expect(licenses()).toHaveLength(4);
});

// Each call first reports undefined. The plain playlist then adds an empty object, while the empty
// address adds nothing more.
test('a stream without variants needs no licence, and a stream without an address is not opened', async () => {
  const { getDRM, seen } = start('ios');
  await getDRM('s/1', 'https://cdn/a/plain.m3u8');
  await getDRM('s/1', '');
  expect(seen).toEqual([undefined, {}, undefined]);
});

test('a lost request for the playlist doesn’t cost the licence', async () => {
  const { getDRM, seen } = start('ios', granted);
  await getDRM('s/1', 'https://cdn/a/lost.m3u8');
  expect(await (seen[1] as FairplayDrm).getLicense('spc', '', 'skd://abc')).toBe('licence');
});

// Both calls report undefined before either has its settings. By the time those of `old` are
// ready, a later call has been counted, so they are dropped.
test('Android gets the token for the licence server, and the settings of an earlier stream are ignored', async () => {
  const { getDRM, seen, state } = start('android');
  await Promise.all([getDRM('old', STREAM), getDRM('s/1', STREAM)]);
  const licenseServer = `${selectEnvConfig(state()).BASE_URL}/drm/widevine/s%2F1`;
  expect(seen).toEqual([undefined, undefined, { type: 'widevine', sso: 'access', licenseServer }]);
});
