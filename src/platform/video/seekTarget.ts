export interface SeekRange {
  /** Where positions count from. */
  origin: number;
  start: number;
  end: number;
  /** The start moves on with the time. */
  isMoving: boolean;
}

/** What lies closer to the start of a live stream is gone before it has loaded, and the picture would stand still. */
const SAFE_SECONDS = 10;

/** The element's own time for a position. */
export function seekTarget(seconds: number, { origin, start, end, isMoving }: SeekRange): number {
  const earliest = isMoving ? Math.min(start + SAFE_SECONDS, end) : start;
  return Math.max(origin + seconds, earliest);
}
