import { appState } from '../appState';
import { createMixpanel } from '../mixpanel';
import { collect } from '.';

jest.mock('../appState', () => ({ appState: { subscribe: jest.fn() } }));
const [[onAppStateChange]] = jest.mocked(appState.subscribe).mock.calls as [Parameters<typeof appState.subscribe>];

const send = jest.spyOn(globalThis, 'fetch').mockRejectedValue(new TypeError('nobody listens'));
const sentBodies = () => send.mock.calls.map(([, options]) => JSON.parse(String(options?.body)));
const sentNames = () =>
  sentBodies().map(({ resourceLogs: [{ scopeLogs }] }) =>
    scopeLogs.flatMap(({ scope, logRecords }: { scope: { name: string }; logRecords: { eventName: string }[] }) =>
      logRecords.map(({ eventName }) => `${scope.name}: ${eventName}`),
    ),
  );

beforeEach(() => {
  jest.useFakeTimers({ now: 1_544_712_660_300 });
  send.mockClear();
});
afterEach(() => jest.useRealTimers());

test('reports of ten seconds are sent in one request as log records, and a missing collector does no harm', async () => {
  collect('swrve', 'event', 'App Open', { visits: 2, title: 'A' });
  await jest.advanceTimersByTimeAsync(9000);
  collect('mixpanel', 'identify', '');
  await jest.advanceTimersByTimeAsync(1000);
  collect('swrve', 'event', 'Page View');
  await jest.advanceTimersByTimeAsync(10_000);

  expect(sentNames()).toEqual([['swrve: App Open', 'mixpanel: identify'], ['swrve: Page View']]);
  expect(sentBodies()[0].resourceLogs[0].scopeLogs[0].logRecords).toEqual([
    {
      timeUnixNano: '1544712660300000000',
      severityNumber: 9,
      eventName: 'App Open',
      attributes: [
        { key: 'report.type', value: { stringValue: 'event' } },
        { key: 'visits', value: { intValue: '2' } },
        { key: 'title', value: { stringValue: 'A' } },
      ],
    },
  ]);
});

test('waiting reports are sent when the app goes to the background, where timers stop', async () => {
  const client = createMixpanel('');
  await client.getSuperProperties();
  collect('swrve', 'event', 'Page View');
  onAppStateChange('background');
  client.track('Session End');
  for (let count = 0; count < 20; count++) await undefined;
  expect(sentNames()).toEqual([['swrve: Page View', 'mixpanel: Session End']]);
});

test('a request to a collector that does not respond is given up', async () => {
  send.mockReturnValueOnce(new Promise(() => {}));
  collect('swrve', 'event', 'App Open');
  await jest.advanceTimersByTimeAsync(10_000);
  const signal = send.mock.lastCall?.[1]?.signal;
  expect(signal?.aborted).toBe(false);
  await jest.advanceTimersByTimeAsync(30_000);
  expect(signal?.aborted).toBe(true);
});

test('reports are also sent while the picture-in-picture window is open, although Android runs no timers then', () => {
  for (const second of [0, 5, 10, 15]) {
    jest.setSystemTime(1_544_712_660_300 + second * 1000);
    collect('audience', 'playhead', `${second}`);
  }
  expect(sentNames()).toEqual([['audience: 0', 'audience: 5', 'audience: 10']]);
});
