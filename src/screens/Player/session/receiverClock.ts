import type { CastMediaStatus } from 'src/platform/cast';

/**
 * The player and the receiver count positions in a live stream from different points. These values are needed to
 * convert the receiver's position into the player's. The receiver's position 0 is a fixed point in time. The player's
 * position 0 is the start of the window in which the user can seek. On Android, this start moves on with time. On iOS,
 * it stays where it was when the stream was loaded. All values are in seconds, and points in time count from the epoch.
 */
export interface ReceiverClock {
  /** The time at which the receiver's position 0 was broadcast. */
  startedAt: number;
  /** How far back from the live edge the user can seek. */
  windowLength: number;
}

/**
 * Calculates the clock from a status of the receiver. If the status has no seekable range, the receiver has only just
 * opened the stream. Its position is then the live edge.
 */
export function receiverClockOf({ streamPosition, liveSeekableRange }: CastMediaStatus, now: number): ReceiverClock {
  const { startTime, endTime } = liveSeekableRange ?? { startTime: 0, endTime: streamPosition };
  // The window is at least one second long, because the player can't calculate the position within the programme with a
  // length of 0.
  return { startedAt: now - endTime, windowLength: Math.max(1, endTime - startTime) };
}

interface ClockInputs {
  now: number;
  loadedAt: number;
  isIos: boolean;
  /**
   * The receiver's position that corresponds to the player's position 0. Only set while the programme is started over.
   */
  startOverPosition?: number;
}

/** Returns how many seconds the receiver's position is ahead of the player's. */
export function receiverOffset({ startedAt, windowLength }: ReceiverClock, inputs: ClockInputs): number {
  const { now, loadedAt, isIos, startOverPosition } = inputs;
  return startOverPosition ?? (isIos ? loadedAt : now) - startedAt - windowLength;
}
