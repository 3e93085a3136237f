import { buildSettings } from 'src/environments/buildSettings';
import { collect } from 'src/platform/collector';
import { monitoringAgent } from 'src/platform/monitoringAgent';
import { startTestDemo } from '../testing/demoClient';

let demo: Awaited<ReturnType<typeof startTestDemo>>;
beforeAll(async () => {
  demo = await startTestDemo();
});
afterAll(() => demo.stop());

const listed = async () => (await demo.call('/demo/events')).data;

test('the client’s reports can be read and deleted', async () => {
  jest.replaceProperty(buildSettings, 'COLLECTOR_URL', `${demo.url}/demo/`);
  const payload = {
    page: 'HOME',
    type: 'VQ',
    share: 12.5,
    count: 3,
    isLive: false,
    titles: ['A', 'B'],
    item: { id: '1' },
  };
  jest.useFakeTimers();
  collect('swrve', 'event', 'Page View', { ...payload, missing: undefined, nothing: null });
  monitoringAgent.recordError(Object.assign(new Error('AG02'), { customAttributes: new Map([['code', 'AG02']]) }));
  monitoringAgent.noticeNavigation();
  // The client sends its reports later. The requests below need the real time.
  jest.runOnlyPendingTimers();
  jest.useRealTimers();
  let events = [];
  while (events.length === 0) {
    await new Promise((resolve) => setTimeout(resolve, 50));
    events = await listed();
  }
  expect(events).toEqual([
    { system: 'swrve', type: 'event', name: 'Page View', payload, time: expect.any(Number) },
    {
      system: 'monitoring',
      type: 'error',
      name: 'Error',
      payload: {
        'exception.type': 'Error',
        'exception.message': 'AG02',
        'exception.stacktrace': expect.stringContaining('reports.test'),
        code: 'AG02',
      },
      time: expect.any(Number),
    },
    { system: 'monitoring', type: 'navigation', name: 'navigation', payload: {}, time: expect.any(Number) },
  ]);
  expect(Math.abs(Date.now() - events[0].time)).toBeLessThan(60_000);
  await demo.call('/demo/events', { method: 'DELETE' });
  expect(await listed()).toEqual([]);
});

test.each([
  ['a time as a number', { timeUnixNano: 1e18 }],
  ['a value without its type', { attributes: [{ key: 'page', value: 'HOME' }] }],
  ['a whole number as a number', { attributes: [{ key: 'count', value: { intValue: 3 } }] }],
])('%s is refused, because it is not valid in the protocol', async (_what, changes) => {
  const record = { timeUnixNano: '1544712660300000000', eventName: 'Page View', attributes: [], ...changes };
  const body = { resourceLogs: [{ scopeLogs: [{ scope: { name: 'swrve' }, logRecords: [record] }] }] };
  expect((await demo.call('/demo/v1/logs', { method: 'POST', body })).status).toBe(400);
});
