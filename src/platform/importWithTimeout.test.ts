/*
 * Runs the time limit on a fake clock, so the test doesn't really wait.
 */
import { importWithTimeout } from './importWithTimeout';

test('code that never arrives is an error after a time limit', async () => {
  jest.useFakeTimers();
  // Attached before the clock advances, so that the rejection finds a handler.
  const failure = expect(importWithTimeout(new Promise(() => {}))).rejects.toThrow('too long');
  await jest.advanceTimersByTimeAsync(20_000);
  await failure;
  expect(await importWithTimeout(Promise.resolve('code'))).toBe('code');
  expect(jest.getTimerCount()).toBe(0);
  jest.useRealTimers();
});
