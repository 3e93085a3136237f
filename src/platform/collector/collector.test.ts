import { collect } from '.';

test('reports of the same second are sent in one request as log records, and a missing collector does no harm', async () => {
  jest.useFakeTimers({ now: 1_544_712_660_300 });
  const send = jest.spyOn(globalThis, 'fetch').mockRejectedValue(new TypeError('nobody listens'));
  collect('swrve', 'event', 'App Open', { visits: 2, title: 'A' });
  collect('mixpanel', 'identify', '');
  await jest.advanceTimersByTimeAsync(1000);
  collect('swrve', 'event', 'Page View');
  await jest.advanceTimersByTimeAsync(1000);

  const bodies = send.mock.calls.map(([, options]) => JSON.parse(String(options?.body)));
  const names = bodies.map(({ resourceLogs: [{ scopeLogs }] }) =>
    scopeLogs.flatMap(({ scope, logRecords }: { scope: { name: string }; logRecords: { eventName: string }[] }) =>
      logRecords.map(({ eventName }) => `${scope.name}: ${eventName}`),
    ),
  );
  expect(names).toEqual([['swrve: App Open', 'mixpanel: identify'], ['swrve: Page View']]);
  expect(bodies[0].resourceLogs[0].scopeLogs[0].logRecords).toEqual([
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
  jest.useRealTimers();
});
