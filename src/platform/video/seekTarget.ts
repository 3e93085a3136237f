interface SeekRange {
  start: number;
  end: number;
  /** The start moves on with the time. */
  isMoving: boolean;
}

/** What lies closer to the start of a live stream is gone before it has loaded, and the picture would stand still. */
const SAFE_SECONDS = 10;

/** The element's own time for a place counted from the start of what can be sought. */
export function seekTarget(seconds: number, { start, end, isMoving }: SeekRange): number {
  const earliest = isMoving ? Math.min(start + SAFE_SECONDS, end) : start;
  return Math.max(start + seconds, earliest);
}
