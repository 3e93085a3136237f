import { endOfDay } from 'date-fns/endOfDay';
import { startOfDay } from 'date-fns/startOfDay';
import { hoursInMilliseconds } from '../model/timeOffsets';

/** Returns the time `positionHours` after the start of a day, but never a time after the end of that day. */
export const scrollPositionToTime = (day: Date | number, positionHours: number) =>
  Math.min(startOfDay(day).getTime() + Math.floor(hoursInMilliseconds(positionHours)), endOfDay(day).getTime());
