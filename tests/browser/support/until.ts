import { setTimeout as pause } from 'node:timers/promises';

interface UntilOptions {
  /** An action that runs after each unsuccessful check. By default this is a short pause. */
  step?: () => Promise<unknown>;
  timeoutMs?: number;
}

type Nothing = false | 0 | '' | null | undefined;

/**
 * Calls `check` again and again until it returns a truthy value, and returns that. After a timeout, the error says what
 * was awaited.
 */
export async function until<Found>(
  awaited: string,
  check: () => Found | Promise<Found>,
  { step = () => pause(100), timeoutMs = 60_000 }: UntilOptions = {},
): Promise<Exclude<Found, Nothing>> {
  // The error is created before the first pause, so that its stack trace contains the line that called `until`.
  const failure = new Error(`Waited ${timeoutMs / 1000} s in vain for ${awaited}`);
  const deadline = new AbortController();
  const search = async () => {
    while (!deadline.signal.aborted) {
      const found = await check();
      if (found) return found as Exclude<Found, Nothing>;
      await step();
    }
    throw failure;
  };
  // `check` itself may never end, for example if the page doesn't respond any more.
  const giveUp = async () => {
    await pause(timeoutMs, undefined, { signal: deadline.signal });
    throw failure;
  };
  return Promise.race([search(), giveUp()]).finally(() => deadline.abort());
}
