import { startOfDay } from 'date-fns/startOfDay';
import type { programsRectangle } from './types';

/**
 * The window of today that contains a time, or undefined for a time of another day. The windows have the same length
 * and start at local midnight, so the last one may end after the next midnight.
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
