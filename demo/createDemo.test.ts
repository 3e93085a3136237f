import { mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { request } from 'node:http';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { appHeaders, rowQuery, startTestDemo } from './testing/demoClient';

const folder = mkdtempSync(join(tmpdir(), 'web-'));
const script = 'index-4bd56e5ace98a72e0b61ef665c791159.js';
writeFileSync(join(folder, 'index.html'), '<!doctype html><title>The app</title>');
writeFileSync(join(folder, script), `/* ${'long '.repeat(1000)}*/`);

let demo: Awaited<ReturnType<typeof startTestDemo>>;
beforeAll(async () => {
  demo = await startTestDemo({ webRoot: folder });
});
afterEach(() => demo.call('/demo/reset', { method: 'POST' }));
afterAll(async () => {
  await demo.stop();
  rmSync(folder, { recursive: true });
});

const addFault = (fault: object) => demo.call('/demo/faults', { method: 'POST', body: fault });
const profiles = () => demo.call('/v1/user/profiles');

/**
 * Returns the status of a request whose path is sent exactly as given, as an attacker would do. `fetch` would remove
 * `..` from the path.
 */
const rawStatus = (path: string) =>
  new Promise((resolve, reject) => {
    const { hostname, port } = new URL(demo.url);
    request({ hostname, port, path }, (response) => resolve(response.resume().statusCode))
      .on('error', reject)
      .end();
  });

test('an address inside the client returns the page, but a missing file or route doesn’t', async () => {
  expect((await demo.call('/some/place')).text).toContain('The app');
  expect((await demo.call('/missing.js')).status).toBe(404);
  expect((await demo.call('/v1/missing')).data).toMatchObject({ httpCode: 404, errorCode: 1400 });
});

test('scripts with a hash in their name are compressed and cached for good, but not the page', async () => {
  const { headers, text } = await demo.call(`/${script}`, { headers: { 'Accept-Encoding': 'gzip' } });
  expect([headers.get('content-encoding'), text.length > 5000]).toEqual(['gzip', true]);
  expect(headers.get('cache-control')).toContain('immutable');
  expect((await demo.call('/')).headers.get('cache-control')).toBe('no-cache');
});

test.each([
  '/../../etc/passwd',
  '/%2e%2e/%2e%2e/%2e%2e/%2e%2e/etc/passwd',
  '/..%2f..%2f..%2fetc%2fpasswd',
  '/%00',
  '/%',
])('nothing outside the web build is served for %s', async (path) => {
  expect([200, 404]).toContain(await rawStatus(path));
  expect((await demo.call(path)).text).not.toContain('root:');
});

test('a film that is requested through a tunnel has the address of the tunnel', async () => {
  const headers = { ...appHeaders, 'X-Forwarded-Host': 'demo.example', 'X-Forwarded-Proto': 'https' };
  const { data } = await demo.call(`/v1/medialist/FILMS_ALL?${rowQuery}`, { headers });
  expect(data.items[0].stream.url).toMatch('https://demo.example/demo/streams/');
});

test('other origins may send the client’s headers and read the ETag', async () => {
  const preflight = await demo.call('/v4/group/x', { method: 'OPTIONS', headers: { Origin: 'http://localhost:8081' } });
  expect(preflight.headers.get('access-control-allow-headers')).toMatch(/If-None-Match.*X-Tavorin-AppVariant/);
  expect(preflight.headers.get('access-control-allow-origin')).toBe('http://localhost:8081');
  expect((await profiles()).headers.get('access-control-expose-headers')).toContain('ETag');
});

test('a fault ends after the requested number of times', async () => {
  await addFault({ method: 'GET', path: '/v1/user/*', status: 503, times: 2 });
  expect([(await profiles()).status, (await profiles()).status, (await profiles()).status]).toEqual([503, 503, 401]);
  await addFault({ path: '/v1/user/profiles', drop: true });
  await expect(profiles()).rejects.toThrow();
  await demo.call('/demo/faults', { method: 'DELETE' });
  expect((await profiles()).status).toBe(401);
});

test('the request log shows that secrets were sent, but not their values', async () => {
  const { accessToken: token, refreshToken } = await demo.signIn('solveig');
  await demo.call('/v1/user/verify-pin', { method: 'POST', token, body: { pin1: '4711' } });
  await demo.call('/v1/authentication/logout', { method: 'POST', token, body: { refreshToken } });
  const { data, text } = await demo.call('/demo/requests');
  expect(data.map(({ path }: { path: string }) => path)).toEqual([
    '/sso/rest/v1/oauth/sign-in',
    '/v1/authentication/login',
    '/v1/user/verify-pin',
    '/v1/authentication/logout',
  ]);
  expect(data[2]).toMatchObject({
    status: 403,
    body: { pin1: '<hidden>' },
    headers: { authorization: 'Bearer <hidden>' },
  });
  for (const secret of [token, refreshToken, '4711']) expect(text).not.toContain(secret);
});
