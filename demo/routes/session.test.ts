import { createAccounts } from '../operator/accounts';
import { startTestDemo } from '../testing/demoClient';

let demo: Awaited<ReturnType<typeof startTestDemo>>;
beforeAll(async () => {
  demo = await startTestDemo();
});
afterEach(() => demo.call('/demo/reset', { method: 'POST' }));
afterAll(() => demo.stop());

const login = (credentials: object) =>
  demo.call('/v1/authentication/login', { method: 'POST', body: { clientId: 'and-mob-vqno', ...credentials } });

test('for every account, the sign-on page ends at an address with a code and the given state', async () => {
  const { text } = await demo.call(
    '/sso/rest/v1/oauth/authorize?client_id=ios-mob-vqse&state=aB3aB3aB3aB3&response_type=code&scope=profile&response_strategy=message',
  );
  const addresses = [...text.matchAll(/href="([^"]*sign-in[^"]*)"/g)].map(([, href]) => href?.replaceAll('&#38;', '&'));
  expect(addresses).toHaveLength(createAccounts().length);
  expect(text).toContain('continue-as-guest');
  for (const address of addresses) {
    const { headers } = await demo.call(address ?? '');
    const target = new URL(headers.get('location') ?? '', demo.url).searchParams;
    expect([target.get('client_id'), target.get('state')]).toEqual(['ios-mob-vqse', 'aB3aB3aB3aB3']);
    expect(target.get('code')).toBeTruthy();
  }
});

test('a sign-on code works only once, and a refresh token any number of times', async () => {
  const authCode = await demo.signOnCode('lindroth');
  const { data } = await login({ authCode });
  expect(data).toMatchObject({ countryCode: 'se', geoblocked: false, userName: 'lindroth@example.com' });
  expect((await login({ authCode })).data).toMatchObject({ httpCode: 401, errorCode: 1100 });

  const refreshes = await Promise.all([1, 2, 3].map(() => login({ refreshToken: data.refreshToken })));
  expect(refreshes.map(({ status }) => status)).toEqual([200, 200, 200]);
});

test('an expired access token is refused with its own error code, and can be refreshed', async () => {
  const session = await demo.signIn('solveig');
  await demo.call('/demo/expire-tokens', { method: 'POST' });
  const refused = await demo.call('/v1/user/profiles', { token: session.accessToken });
  expect(refused.data).toMatchObject({ httpCode: 401, errorCode: 1107 });

  const { data } = await login({ refreshToken: session.refreshToken });
  expect((await demo.call('/v1/user/profiles', { token: data.accessToken })).status).toBe(200);
});

test('a session is still valid after a restart of the server', async () => {
  const { accessToken } = await demo.signIn('mette');
  const other = await startTestDemo();
  expect((await other.call('/v1/user/profiles', { token: accessToken })).status).toBe(200);
  await other.stop();
});

test.each([
  ['no client headers', { headers: { 'Content-Type': 'application/json' } }, 400],
  ['no token', {}, 401],
  ['a foreign token', { token: 'abc' }, 401],
  ['another method', { method: 'PATCH', token: 'abc' }, 405],
])('a request with %s is refused with a reason', async (_, call, status) => {
  const response = await demo.call('/v1/user/profiles', call);
  expect(response.data).toEqual({
    errorCode: expect.any(Number),
    httpCode: status,
    message: expect.stringMatching(/./),
  });
});
