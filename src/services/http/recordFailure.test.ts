import * as collector from 'src/platform/collector';
import { monitoringAgent } from 'src/platform/monitoringAgent';
import type { MonitoringOptions } from 'src/platform/monitoringAgent/types';
import { reachability } from 'src/platform/reachability';
import { type FakeResponse, startStore } from 'src/store/testing/startStore';
import { bearer } from './bearer';
import { httpClient } from './httpClient';

const FAILURE = { status: 503, body: { errorCode: 1000, httpCode: 503 } };
const EXPIRED = { status: 401, body: { errorCode: 1107, httpCode: 401 } };
const GATEWAY_PAGE = { body: '<html>Try again later</html>' };
const NEW_SESSION = { body: { accessToken: 'new', refreshToken: 'refresh', countryCode: 'no' } };

const collected = jest.spyOn(collector, 'collect').mockImplementation(() => {});

async function recordedAfter(responses: FakeResponse[]) {
  startStore(
    { Auth: { authentication_sso_login: '/v1/authentication/login' }, Epg: { channel: '/v1/channels/:id' } },
    { '/v1/authentication/login': () => NEW_SESSION, '/v1/channels/7': () => responses.shift()! },
  );
  monitoringAgent.start('', { networkErrorRequestEnabled: true } as MonitoringOptions);
  collected.mockClear();
  const options = { headers: bearer('access'), params: { pin: '4711' } };
  await httpClient.get('https://back.end/v1/channels/7', options).catch(() => {});
  await new Promise((resolve) => setTimeout(resolve, 0));
  return collected.mock.calls.filter(([, , name]) => name === 'RequestError').map(([, , , attributes]) => attributes);
}

const failedWith = (status?: number) => ({
  'http.request.method': 'GET',
  'url.path': '/v1/channels/*',
  'http.response.status_code': status,
  durationMs: expect.any(Number),
});

test.each<[string, FakeResponse[], object[]]>([
  ['a failure of the back end', [FAILURE], [failedWith(503)]],
  ['no response', [GATEWAY_PAGE, GATEWAY_PAGE], [failedWith()]],
  ['a refusal', [{ status: 403 }], []],
  ['an expired token that is renewed', [EXPIRED, { body: {} }], []],
  ['a failure after the renewal', [EXPIRED, FAILURE], [failedWith(503)]],
])('%s is recorded once or not at all, without the id and the query', async (_what, responses, recorded) => {
  expect(await recordedAfter(responses)).toEqual(recorded);
});

test('failures are not recorded while the device is offline', async () => {
  const fetchState = jest.spyOn(reachability, 'fetch');
  fetchState.mockResolvedValue({ isConnected: false, type: 'none', details: null });
  expect(await recordedAfter([GATEWAY_PAGE, GATEWAY_PAGE])).toEqual([]);
  fetchState.mockRestore();
});
