const timedSinceMs = new Map<string, number>();

/** Measures the time between `timeEvent` and the event of the same name. */
export const eventTimers = {
  start: (name: string) => void timedSinceMs.set(name, Date.now()),
  /** Returns the duration as a property for the event, and ends the timer. */
  take(name: string): { $duration?: number } {
    const sinceMs = timedSinceMs.get(name);
    timedSinceMs.delete(name);
    return sinceMs === undefined ? {} : { $duration: (Date.now() - sinceMs) / 1000 };
  },
  clear: () => timedSinceMs.clear(),
};
