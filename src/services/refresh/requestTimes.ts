/**
 * Whether a time is longer ago than `maxAgeMs`. This is also true for a time in the future, because the device's clock
 * has been set back then.
 */
export const isOlderThan = (timeMs: number, maxAgeMs: number): boolean => Math.abs(Date.now() - timeMs) > maxAgeMs;

const requestedMs = new Map<string, number>();

/** Remembers that this kind of data is being requested now. Each part of the client that loads it calls this. */
export const noteRequest = (name: string) => void requestedMs.set(name, Date.now());

/** Whether the last request for this kind of data is longer ago than `maxAgeMs`, or there was none. */
export const isOutdated = (name: string, maxAgeMs: number): boolean =>
  isOlderThan(requestedMs.get(name) ?? 0, maxAgeMs);
