export interface SeekRange {
  /** The video element's `currentTime` at the position that the player calls 0. */
  origin: number;
  start: number;
  end: number;
  /** Whether `start` moves forward all the time, because the stream's oldest parts are deleted. */
  isMoving: boolean;
}

/**
 * How close to the start of a live stream the viewer can seek, in seconds. Parts that are even closer disappear before
 * they have loaded, and the video would stop.
 */
const SAFE_SECONDS = 10;

/**
 * Converts a position in the player to the video element's `currentTime`. If the start of the stream moves on, the
 * result keeps `SAFE_SECONDS` away from it.
 */
export function seekTarget(seconds: number, { origin, start, end, isMoving }: SeekRange): number {
  const earliest = isMoving ? Math.min(start + SAFE_SECONDS, end) : start;
  return Math.max(origin + seconds, earliest);
}
