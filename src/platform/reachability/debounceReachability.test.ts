import { appState } from '../appState';
import { debounceReachability } from './debounceReachability';
import type { ConnectionType, Reachability } from './types';

/** Simulates a device whose connection changes at the given times. Returns what is reported to the client, and when. */
async function reportsOf(changes: [atMs: number, type: ConnectionType][]) {
  jest.useFakeTimers({ now: 0 });
  const reports: [atMs: number, type: ConnectionType][] = [];
  let emit: (state: Reachability) => void = () => {};
  const device = {
    fetch: () => Promise.reject(new Error('The client knows already')),
    subscribe(listener: typeof emit) {
      emit = listener;
      return () => {};
    },
  };
  debounceReachability(device).subscribe(({ type }) => reports.push([Date.now(), type]));
  for (const [atMs, type] of changes) {
    await jest.advanceTimersByTimeAsync(atMs - Date.now());
    emit({ isConnected: type !== 'none' && type !== 'unknown', type, details: null });
  }
  await jest.advanceTimersByTimeAsync(10_000);
  return reports;
}

afterEach(() => jest.useRealTimers());

test.each<[string, [number, ConnectionType][], [number, ConnectionType][]]>([
  [
    'a break of 2 s is never reported',
    [
      [0, 'wifi'],
      [100, 'none'],
      [2100, 'cellular'],
    ],
    [
      [0, 'wifi'],
      [2100, 'cellular'],
    ],
  ],
  [
    'a longer break is reported after 3 s, and its end at once',
    [
      [0, 'wifi'],
      [100, 'none'],
      [1000, 'none'],
      [9000, 'wifi'],
    ],
    [
      [0, 'wifi'],
      [3100, 'none'],
      [9000, 'wifi'],
    ],
  ],
  ['a connection that is missing from the start is reported at once', [[20, 'none']], [[20, 'none']]],
  [
    'a phone that is still looking for its network is not offline',
    [
      [20, 'unknown'],
      [90, 'wifi'],
    ],
    [[90, 'wifi']],
  ],
  [
    'a phone that has looked and found no network is offline at once',
    [
      [20, 'unknown'],
      [90, 'none'],
    ],
    [[90, 'none']],
  ],
])('%s', async (_fact, changes, reports) => {
  await expect(reportsOf(changes)).resolves.toEqual(reports);
});

test('a phone that is woken up has 3 s to connect again', async () => {
  jest.useFakeTimers({ now: 0 });
  const subscribed = jest.spyOn(appState, 'subscribe');
  let emit: (state: Reachability) => void = () => {};
  const onChange = jest.fn();
  const subscribe = (listener: typeof emit) => {
    emit = listener;
    return () => {};
  };
  debounceReachability({ fetch: jest.fn(), subscribe }).subscribe(({ type }) => onChange(type));
  emit({ isConnected: true, type: 'wifi', details: null });
  emit({ isConnected: false, type: 'none', details: null });
  await jest.advanceTimersByTimeAsync(2900);
  subscribed.mock.lastCall?.[0]('active');
  await jest.advanceTimersByTimeAsync(2900);
  expect(onChange.mock.calls).toEqual([['wifi']]);
  await jest.advanceTimersByTimeAsync(100);
  expect(onChange.mock.calls).toEqual([['wifi'], ['none']]);
});

test('an iPhone that wakes up has 3 s to connect again, although its timers are overdue', async () => {
  jest.useFakeTimers({ now: 0 });
  let emit: (state: Reachability) => void = () => {};
  const onChange = jest.fn();
  const subscribe = (listener: typeof emit) => {
    emit = listener;
    return () => {};
  };
  debounceReachability({ fetch: jest.fn(), subscribe }).subscribe(({ type }) => onChange(type));
  emit({ isConnected: true, type: 'wifi', details: null });
  emit({ isConnected: false, type: 'none', details: null });
  jest.setSystemTime(600_000);
  await jest.advanceTimersByTimeAsync(5900);
  expect(onChange.mock.calls).toEqual([['wifi']]);
  await jest.advanceTimersByTimeAsync(100);
  expect(onChange.mock.calls).toEqual([['wifi'], ['none']]);
});
