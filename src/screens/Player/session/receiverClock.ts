import type { CastMediaStatus } from 'src/platform/cast';

/**
 * Receivers count a live stream from a beginning of its own, which stands still. The player counts from the start of what
 * can be sought: on Android that moves on with time, on iOS it is where it was at the load. All in seconds; points in time
 * since the epoch.
 */
export interface ReceiverClock {
  /** When the receiver's position 0 was on air. */
  startedAt: number;
  /** How far back of the live edge can be sought. */
  windowLength: number;
}

/** A receiver that tells no range has just opened the stream at its live edge. */
export function receiverClockOf({ streamPosition, liveSeekableRange }: CastMediaStatus, now: number): ReceiverClock {
  const { startTime, endTime } = liveSeekableRange ?? { startTime: 0, endTime: streamPosition };
  // Without any window, nothing could tell where in its programme the stream stands.
  return { startedAt: now - endTime, windowLength: Math.max(1, endTime - startTime) };
}

interface ClockInputs {
  now: number;
  loadedAt: number;
  isIos: boolean;
  /** Set while the programme plays from its start: the receiver's position there, which is the player's 0. */
  startOverPosition?: number;
}

/** By how much the receiver's position is ahead of the player's. */
export function receiverLead({ startedAt, windowLength }: ReceiverClock, inputs: ClockInputs): number {
  const { now, loadedAt, isIos, startOverPosition } = inputs;
  return startOverPosition ?? (isIos ? loadedAt : now) - startedAt - windowLength;
}
