/**
 * How much of a broadcast has elapsed: less than 0 before its start, more than 1 after its end. Times are seconds since
 * the epoch.
 */
function calculateProgress(start?: number, end?: number, nowMs = Date.now()): number {
  if (!start || !end || end <= start) return 0;
  return (Math.floor(nowMs / 1000) - start) / (end - start);
}

export const getInitialProgress = (start?: number, end?: number, nowMs = Date.now()): number =>
  Math.min(Math.max(calculateProgress(start, end, nowMs), 0), 1);
