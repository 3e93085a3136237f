import { cancelRetries, retryLater, retryNow } from './retryLater';

test('a failed request is repeated once after a minute, and a newer one replaces it', () => {
  jest.useFakeTimers();
  const [first, second, other] = [jest.fn(), jest.fn(), jest.fn()];
  retryLater('channels', first);
  retryLater('channels', second);
  jest.advanceTimersByTime(59_000);
  expect(second).not.toHaveBeenCalled();
  jest.advanceTimersByTime(120_000);
  expect(first).not.toHaveBeenCalled();
  expect(second).toHaveBeenCalledTimes(1);

  retryLater('channels', first);
  retryNow('channels');
  retryNow('channels');
  expect(first).toHaveBeenCalledTimes(1);

  retryLater('texts', other);
  cancelRetries();
  jest.advanceTimersByTime(120_000);
  expect(other).not.toHaveBeenCalled();
});
