import { act, renderHook } from '@testing-library/react-native';
import { useDebouncedCallback } from './useDebouncedCallback';
import { useIsLive } from './useIsLive';

beforeEach(() => {
  jest.useFakeTimers({ now: new Date(2026, 2, 10, 9, 59, 59) });
});
afterEach(() => jest.useRealTimers());

const pass = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds));

test('a programme is live from its start until just before its end', () => {
  const start = new Date(2026, 2, 10, 10).getTime();
  const { result } = renderHook(() => useIsLive(start, start + 3_600_000));
  expect(result.current).toBe(false);
  pass(1000);
  expect(result.current).toBe(true);
  pass(3_599_999);
  expect(result.current).toBe(true);
  pass(1);
  expect(result.current).toBe(false);
});

test('an end that is months away doesn’t make the component render again and again', () => {
  const look = jest.fn(() => useIsLive(0, Date.UTC(2026, 5)));
  renderHook(look);
  pass(10_000);
  expect(look).toHaveBeenCalledTimes(1);
});

test('a series of calls runs the latest callback once, unless it is cancelled', () => {
  const heard: string[] = [];
  const { result, rerender, unmount } = renderHook(
    ({ name }: { name: string }) =>
      useDebouncedCallback((word: string) => void heard.push(`${name} ${word}`), [name], 500),
    { initialProps: { name: 'old' } },
  );
  result.current('one');
  pass(400);
  result.current('two');
  rerender({ name: 'new' });
  pass(499);
  expect(heard).toEqual([]);
  pass(1);
  expect(heard).toEqual(['new two']);
  result.current('three');
  result.current.cancel();
  result.current('four');
  unmount();
  pass(500);
  expect(heard).toHaveLength(1);
});
