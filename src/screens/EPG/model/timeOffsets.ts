const HOUR_MS = 3_600_000;

export const hoursInMilliseconds = (hours = 1) => hours * HOUR_MS;

/** Returns the distance between two times in points. */
export const convertTimeToOffset = (fromMs: number, toMs: number, hourWidth: number) =>
  ((toMs - fromMs) / HOUR_MS) * hourWidth;

export const convertOffsetToTime = (baseMs: number, offset: number, hourWidth: number) =>
  baseMs + (offset / hourWidth) * HOUR_MS;
