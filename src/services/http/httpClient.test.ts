import { requestFailure } from 'src/store/core/requestStatus';
import { selectProfileDeletedError } from 'src/store/profiles/selectors';
import { delayedResponse, type FakeResponse, startStore } from 'src/store/testing/startStore';
import { logoutSuccess } from 'src/store/user/actions';
import { selectAccessToken, selectIfRefreshTokenRequestPending } from 'src/store/user/selectors';
import { bearer } from './bearer';
import { httpClient } from './httpClient';
import { prefetch } from './prefetch';

const routes = {
  Auth: { authentication_sso_login: '/v1/authentication/login' },
  User: { user_profiles: '/v1/user/profiles' },
  Vod: { rows: '/v1/rows' },
};
const EXPIRED = { status: 401, body: { errorCode: 1107, httpCode: 401, message: 'expired' } };
const newSession = (accessToken: string) => ({ body: { accessToken, refreshToken: 'refresh', countryCode: 'no' } });

const requestRows = (authorization = 'access', origin = 'https://back.end') =>
  httpClient.get(`${origin}/v1/rows`, { headers: bearer(authorization) });

function start(login: () => FakeResponse | Promise<FakeResponse>, acceptedToken = 'new') {
  return startStore(routes, {
    '/v1/authentication/login': login,
    '/v1/rows': ({ authorization }) =>
      authorization === `Bearer ${acceptedToken}` ? { body: { items: ['film'] } } : EXPIRED,
  });
}

test('the app’s headers replace the caller’s, and empty parameters are left out of the query', async () => {
  const { requestsTo } = startStore(routes, { '/v1/rows': () => ({ body: {} }) });
  const response = await httpClient.get('https://back.end/v1/rows', {
    headers: { 'Content-Type': 'text/plain' },
    params: { title: 'a b&c', none: undefined, zero: 0 },
  });
  expect(response.request.headers).toMatchObject({
    'Content-Type': 'application/json',
    'X-Tavorin-AppVariant': 'TAVORIN',
    'X-Tavorin-DeviceType': 'ANDROID',
  });
  expect(requestsTo('/v1/rows')[0]?.query).toEqual({ title: 'a b&c', zero: '0' });
});

test('several requests with an expired token succeed after a single refresh', async () => {
  const { requestsTo } = start(() => newSession('new'));
  const responses = await Promise.all([requestRows(), requestRows(), requestRows()]);
  expect(responses.map(({ data }) => data)).toEqual(Array(3).fill({ items: ['film'] }));
  expect(requestsTo('/v1/authentication/login')).toHaveLength(1);
});

test('a request with an old token is repeated with the new one, without another refresh', async () => {
  const { requestsTo } = start(() => newSession('new'));
  await requestRows();
  await expect(requestRows('access')).resolves.toMatchObject({ status: 200 });
  expect(requestsTo('/v1/authentication/login')).toHaveLength(1);
});

test('if the refresh is refused, every waiting request fails with its own error', async () => {
  start(() => ({ status: 401, body: { errorCode: 1107 } }));
  const ends = await Promise.allSettled([requestRows(), requestRows()]);
  expect(ends).toMatchObject([
    { status: 'rejected', reason: { response: { status: 401, data: { errorCode: 1107 } } } },
    { status: 'rejected', reason: { response: { status: 401 } } },
  ]);
});

test('the client doesn’t refresh for ever if the back end refuses its own new token', async () => {
  let given = 0;
  const { requestsTo } = start(() => newSession(`new-${++given}`), 'none');
  await expect(requestRows()).rejects.toMatchObject({ response: { status: 401 } });
  await expect(requestRows('new-1')).rejects.toMatchObject({ response: { status: 401 } });
  expect(requestsTo('/v1/authentication/login')).toHaveLength(1);
});

test('a logout ends the requests that wait for a token', async () => {
  const { response, arrive } = delayedResponse();
  const { dispatch, state, until } = start(() => response);
  const waiting = requestRows();
  await until(selectIfRefreshTokenRequestPending);
  dispatch(logoutSuccess());
  await expect(waiting).rejects.toMatchObject({ response: { status: 401 } });
  arrive(newSession('new'));
  await until(({ user }) => requestFailure(user.refreshTokenRequest.status));
  expect(selectAccessToken(state())).toBe('');
});

test('a foreign host can’t cause a refresh, and never gets the new token', async () => {
  const { requestsTo } = start(() => newSession('new'));
  await expect(requestRows('access', 'https://else.where')).rejects.toMatchObject({ response: { status: 401 } });
  expect(requestsTo('/v1/authentication/login')).toHaveLength(0);
});

test.each([
  ['/v1/rows', true],
  ['/v1/user/profiles/7/active', false],
])('the client notices a deleted profile that is reported for %s: %s', async (path, isFlagged) => {
  const { state } = startStore(routes, { [path]: () => ({ status: 404, body: { errorCode: 1405 } }) });
  await expect(httpClient.get(`https://back.end${path}`)).rejects.toMatchObject({ response: { status: 404 } });
  expect(!!selectProfileDeletedError(state())).toBe(isFlagged);
});

test.each([
  ['read', 15_000, () => requestRows()],
  ['changed', 30_000, () => httpClient.post('https://back.end/v1/rows')],
])(
  'a server that never responds counts as a lost connection, if data is %s after %i ms',
  async (_, limitMs, request) => {
    jest.useFakeTimers();
    startStore(routes, {});
    globalThis.fetch = jest.fn(
      (_url, { signal }) => new Promise((_resolve, reject) => signal.addEventListener('abort', reject)),
    ) as never;
    const onEnd = jest.fn();
    request().catch(onEnd);
    await jest.advanceTimersByTimeAsync(limitMs - 1);
    expect(onEnd).not.toHaveBeenCalled();
    await jest.advanceTimersByTimeAsync(1);
    expect(onEnd.mock.lastCall).toMatchObject([{ message: 'Network Error', response: undefined }]);
    jest.useRealTimers();
  },
);

test.each(['GET', 'POST', 'PUT', 'DELETE'] as const)(
  'a web page as the response to %s counts as a lost connection, but “OK” confirms a change',
  async (method) => {
    let response: FakeResponse = { body: '<html>Sign in to this network</html>' };
    startStore(routes, { '/v1/user/pin': () => response });
    const request = { method, url: 'https://back.end/v1/user/pin' };
    await expect(httpClient(request)).rejects.toMatchObject({ message: 'Network Error', response: undefined });
    response = {};
    await expect(httpClient(request)).resolves.toMatchObject({ status: 200, data: undefined });
    response = { body: 'OK' };
    const confirmation = httpClient(request);
    if (method === 'GET') await expect(confirmation).rejects.toMatchObject({ message: 'Network Error' });
    else await expect(confirmation).resolves.toMatchObject({ status: 200, data: undefined });
    await expect(httpClient({ ...request, needsRecord: true })).rejects.toMatchObject({ message: 'Network Error' });
    response = { body: '#EXTM3U' };
    await expect(httpClient({ ...request, takesText: true })).resolves.toMatchObject({ data: '#EXTM3U' });
  },
);

test('the first caller gets a prefetched response, unless it is a refusal', async () => {
  const responses: FakeResponse[] = [{ body: ['ahead'] }, { body: ['later'] }, { status: 500 }, { body: ['again'] }];
  const { requestsTo } = startStore(routes, { '/v1/rows': () => responses.shift()! });
  prefetch(requestRows);
  await expect(requestRows()).resolves.toMatchObject({ data: ['ahead'] });
  expect(requestsTo('/v1/rows')).toHaveLength(1);
  await expect(requestRows()).resolves.toMatchObject({ data: ['later'] });
  prefetch(requestRows);
  await expect(requestRows()).resolves.toMatchObject({ data: ['again'] });
});

test('a prefetched request with an expired token is repeated once with the new one', async () => {
  const { requestsTo } = start(() => newSession('new'));
  prefetch(requestRows);
  await expect(requestRows()).resolves.toMatchObject({ data: { items: ['film'] } });
  expect(requestsTo('/v1/rows')).toHaveLength(2);
});
