import { NavigationContext } from '@react-navigation/native';
import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { nativeDevice } from 'src/platform/testing/nativeDevice';
import type { ShownItem } from 'src/services/content/types';
import { refreshTimes } from 'src/services/refresh/refreshTimes';
import { cancelRetries } from 'src/services/responseCache/retryLater';
import { useRefreshOnFocus } from './useRefreshOnFocus';

const EVENING = Date.parse('2026-03-01T20:00:00Z');
const MINUTE = 60_000;
const HOUR = 60 * MINUTE;
const match = (endMs: number) => ({ id: String(endMs), air_time_end: endMs / 1000 }) as ShownItem;
const film = { id: 'film' } as ShownItem;

beforeEach(() => {
  jest.useFakeTimers({ now: EVENING });
  nativeDevice.emitAppState('active');
});
afterEach(() => {
  cancelRetries();
  jest.useRealTimers();
});

function showRow(items: ShownItem[], isPersonal = false) {
  const listeners: Record<string, () => void> = {};
  const navigation = {
    isFocused: () => true,
    addListener: (event: string, listener: () => void) => {
      listeners[event] = listener;
      return () => {};
    },
  };
  const onRefresh = jest.fn();
  const shown = { items, shownLoad: 1, failedLoad: undefined as number | undefined };
  const { rerender } = renderHook((row: typeof shown) => useRefreshOnFocus({ ...row, isPersonal, onRefresh }), {
    initialProps: shown,
    wrapper: ({ children }: { children: ReactNode }) => (
      <NavigationContext value={navigation as never}>{children}</NavigationContext>
    ),
  });
  let lastLoad = 1;
  const load = (loaded: ShownItem[]) =>
    act(() => rerender(Object.assign(shown, { items: loaded, shownLoad: ++lastLoad, failedLoad: undefined })));
  /** A refresh that fails leaves the old items on the screen. */
  const fail = () => act(() => rerender({ ...shown, failedLoad: ++lastLoad }));
  /** Returns how often the row is refreshed by a return to the client at this time. */
  const refreshesAt = (timeMs: number) => {
    onRefresh.mockClear();
    jest.setSystemTime(timeMs);
    act(() => refreshTimes.emit());
    return onRefresh.mock.calls.length;
  };
  const focusAgain = () => {
    onRefresh.mockClear();
    act(() => {
      listeners.blur?.();
      listeners.focus?.();
    });
    return onRefresh.mock.calls.length;
  };
  const leave = () => act(() => listeners.blur?.());
  /** Returns how often the row is refreshed by itself during this time. */
  const refreshesIn = (ms: number) => {
    onRefresh.mockClear();
    act(() => void jest.advanceTimersByTime(ms));
    return onRefresh.mock.calls.length;
  };
  return { refreshesAt, refreshesIn, focusAgain, leave, load, fail };
}

test('a row is refreshed once a programme in it has ended since it was loaded, or after an hour', () => {
  // The first match had ended before the row was loaded, for example in a row of recordings.
  const items = [match(EVENING - HOUR), match(EVENING + 20 * MINUTE), match(EVENING + 5 * HOUR)];
  const { refreshesAt, load } = showRow(items);
  expect(refreshesAt(EVENING + 10 * MINUTE)).toBe(0);
  expect(refreshesAt(EVENING + 30 * MINUTE)).toBe(1);
  load([film]);
  expect(refreshesAt(EVENING + 80 * MINUTE)).toBe(0);
  expect(refreshesAt(EVENING + 100 * MINUTE)).toBe(1);
});

test('while the service fails, a row is requested at most once a minute', () => {
  const { refreshesAt } = showRow([film]);
  const times = [0, 30_000, 2 * MINUTE].map((ms) => refreshesAt(EVENING + 2 * HOUR + ms));
  expect(times).toEqual([1, 0, 1]);
});

test('a refresh that has failed is repeated once a minute while the row is visible, and not only at the next return', () => {
  const { refreshesAt, refreshesIn, leave, load, fail } = showRow([film]);
  expect(refreshesAt(EVENING + 2 * HOUR)).toBe(1);
  fail();
  expect(refreshesIn(MINUTE)).toBe(1);
  fail();
  expect(refreshesIn(MINUTE)).toBe(1);
  load([film]);
  expect(refreshesIn(10 * MINUTE)).toBe(0);
  fail();
  leave();
  expect(refreshesIn(10 * MINUTE)).toBe(0);
});

test('the user’s own row is refreshed at every focus, and by a return after a minute', () => {
  const { refreshesAt, focusAgain } = showRow([film], true);
  expect(refreshesAt(EVENING + 30_000)).toBe(0);
  expect(focusAgain()).toBe(1);
  expect(refreshesAt(EVENING + 2 * MINUTE)).toBe(1);
});
