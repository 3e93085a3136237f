const timedSinceMs = new Map<string, number>();

/** How long ago something began that an event will tell the end of. */
export const eventTimers = {
  start: (name: string) => void timedSinceMs.set(name, Date.now()),
  /** What the event carries of it, once. */
  take(name: string): { $duration?: number } {
    const sinceMs = timedSinceMs.get(name);
    timedSinceMs.delete(name);
    return sinceMs === undefined ? {} : { $duration: (Date.now() - sinceMs) / 1000 };
  },
  clear: () => timedSinceMs.clear(),
};
