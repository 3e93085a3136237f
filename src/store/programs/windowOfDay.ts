import { startOfDay } from 'date-fns/startOfDay';
import type { programsRectangle } from './types';

/**
 * Divides today into windows of equal length, which start at local midnight, and returns the one that contains
 * `timeMs`. Returns undefined for a time of another day. The last window may end after the next midnight.
 */
export function windowOfDay(
  timeMs: number,
  lengthMs: number,
  nowMs: number,
): Omit<programsRectangle, 'programsByChannels'> | undefined {
  const midnight = startOfDay(nowMs).getTime();
  if (startOfDay(timeMs).getTime() !== midnight) return undefined;
  const startTime = midnight + Math.floor((timeMs - midnight) / lengthMs) * lengthMs;
  return { prevStartTime: startTime - lengthMs, prevEndTime: startTime, startTime, endTime: startTime + lengthMs };
}
