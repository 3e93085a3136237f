import { setTimeout as pause } from 'node:timers/promises';

interface UntilOptions {
  /** What brings it nearer, done after each look in vain. */
  step?: () => Promise<unknown>;
  timeoutMs?: number;
}

type Nothing = false | 0 | '' | null | undefined;

/** Looks again and again until there is something to see, and gives that. The error of a wait in vain says what it was for. */
export async function until<Found>(
  awaited: string,
  look: () => Found | Promise<Found>,
  { step = () => pause(100), timeoutMs = 60_000 }: UntilOptions = {},
): Promise<Exclude<Found, Nothing>> {
  // Made here, it names the line that waits.
  const failure = new Error(`Waited ${timeoutMs / 1000} s in vain for ${awaited}`);
  const deadline = new AbortController();
  const search = async () => {
    while (!deadline.signal.aborted) {
      const found = await look();
      if (found) return found as Exclude<Found, Nothing>;
      await step();
    }
    throw failure;
  };
  // A look itself may never end: a page that is busy for good answers nothing.
  const giveUp = async () => {
    await pause(timeoutMs, undefined, { signal: deadline.signal });
    throw failure;
  };
  return Promise.race([search(), giveUp()]).finally(() => deadline.abort());
}
