import { startCountdown } from './startCountdown';

beforeEach(() => jest.useFakeTimers({ now: 1_000_000 }));
afterEach(() => jest.useRealTimers());

function watch(blockedUntilMs: number) {
  const seconds: number[] = [];
  const onEnd = jest.fn();
  const stop = startCountdown(blockedUntilMs, { onSeconds: (left) => seconds.push(left), onEnd });
  return { seconds, onEnd, stop };
}

test('a lock is counted down by the clock and ends with less than two seconds left', () => {
  const { seconds, onEnd, stop } = watch(1_005_500);
  jest.advanceTimersByTime(3000);
  expect(seconds).toEqual([5, 4, 3, 2]);
  expect(onEnd).not.toHaveBeenCalled();
  jest.advanceTimersByTime(1000);
  expect(onEnd).toHaveBeenCalledTimes(1);
  stop();
  jest.advanceTimersByTime(5000);
  expect(onEnd).toHaveBeenCalledTimes(1);
});

test('a lock that has expired in the meantime ends at once', () => {
  const { seconds, onEnd } = watch(999_000);
  jest.advanceTimersByTime(5000);
  expect(onEnd).toHaveBeenCalledTimes(1);
  expect(seconds).toEqual([]);
});
