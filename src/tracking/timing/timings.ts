import type { EventName, NewRelicKPIKeys } from './timingNames';

export type TimingContext = Readonly<Record<string, unknown>>;

/** A running timing. Times are milliseconds since the epoch. */
export interface PendingTiming {
  eventName: EventName;
  startTime: number;
  extraData?: TimingContext;
  newRelicKPIKey?: NewRelicKPIKeys;
}

/** A finished timing, as it is written to the log file. */
export interface TimedEvent extends PendingTiming {
  endTime: number;
  /** In seconds, although `startTime` and `endTime` are in milliseconds. */
  duration: number;
  extraData: TimingContext;
}

/**
 * Starts a timing, or starts it anew if it is already running. Only the key of the latest start counts: without one,
 * the timing isn't reported.
 */
export function startTiming(pending: readonly PendingTiming[], started: PendingTiming): PendingTiming[] {
  if (!pending.some(({ eventName }) => eventName === started.eventName)) return [...pending, started];
  return pending.map((timing) =>
    timing.eventName === started.eventName
      ? { ...started, extraData: { ...timing.extraData, ...started.extraData } }
      : timing,
  );
}

/** Starts a timing at the time that the platform reports. A running timing keeps its other data. */
export function startTimingAt(
  pending: readonly PendingTiming[],
  eventName: EventName,
  startTime: number,
): PendingTiming[] {
  const running = pending.find((timing) => timing.eventName === eventName);
  return startTiming(pending, { ...running, eventName, startTime });
}

export function finishTiming(
  timing: PendingTiming,
  endTime: number,
  extraData?: TimingContext,
  newRelicKPIKey = timing.newRelicKPIKey,
): TimedEvent {
  return {
    ...timing,
    endTime,
    duration: (endTime - timing.startTime) / 1000,
    extraData: { ...timing.extraData, ...extraData },
    newRelicKPIKey,
  };
}
