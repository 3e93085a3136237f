import { startOfDay } from 'date-fns/startOfDay';
import type { programsRectangle } from './types';

/**
 * The window of today that holds a time. The day is cut from its local midnight in elapsed time, so the last window may
 * end after the next midnight. A time of another day has no window.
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
