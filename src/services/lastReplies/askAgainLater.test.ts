import { askAgainLater, askAgainNow, askNothingAgain } from './askAgainLater';

test('a failed request is repeated once after a minute, and a newer one replaces it', () => {
  jest.useFakeTimers();
  const [first, second, other] = [jest.fn(), jest.fn(), jest.fn()];
  askAgainLater('channels', first);
  askAgainLater('channels', second);
  jest.advanceTimersByTime(59_000);
  expect(second).not.toHaveBeenCalled();
  jest.advanceTimersByTime(120_000);
  expect(first).not.toHaveBeenCalled();
  expect(second).toHaveBeenCalledTimes(1);

  askAgainLater('channels', first);
  askAgainNow('channels');
  askAgainNow('channels');
  expect(first).toHaveBeenCalledTimes(1);

  askAgainLater('texts', other);
  askNothingAgain();
  jest.advanceTimersByTime(120_000);
  expect(other).not.toHaveBeenCalled();
});
