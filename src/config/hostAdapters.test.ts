import { CCLogger, LoggingLevel, RequestConfig, RequestMethod } from 'cclib/index';
import { monitoringAgent } from 'src/platform/monitoringAgent';
import { AppApiResolver } from './hostAdapters';

const send = jest.spyOn(globalThis, 'fetch');
const recorded = jest.spyOn(monitoringAgent, 'recordFailedRequest').mockImplementation(() => {});
const request = new RequestConfig('https://config.service/v4/group/ab12', [], [], RequestMethod.GET, 1000);

test.each([
  ['fails', () => Promise.resolve(new Response('', { status: 503 })), [{ status: 503 }]],
  ['does not respond', () => Promise.reject(new TypeError('no connection')), [{ status: undefined }]],
  ['has nothing new', () => Promise.resolve(new Response(null, { status: 304 })), []],
])('if the configuration service %s, the recorded failures are %j', async (_what, respond, failures) => {
  recorded.mockClear();
  send.mockImplementation(respond);
  await new AppApiResolver(new CCLogger(LoggingLevel.ERROR)).loadConfig(request);
  const common = { method: 'GET', url: request.url, durationMs: expect.any(Number) };
  expect(recorded.mock.calls).toEqual(failures.map((failure) => [{ ...common, ...failure }]));
});
