/** The elapsed share of an air time, in seconds since the epoch. Below 0 before its start, above 1 after its end. */
export function calculateProgress(start?: number, end?: number, nowMs = Date.now()): number {
  if (!start || !end || end <= start) return 0;
  return (Math.floor(nowMs / 1000) - start) / (end - start);
}

export const getInitialProgress = (start?: number, end?: number, nowMs = Date.now()): number =>
  Math.min(Math.max(calculateProgress(start, end, nowMs), 0), 1);
