import { endOfDay } from 'date-fns/endOfDay';
import { startOfDay } from 'date-fns/startOfDay';
import { hoursInMilliseconds } from '../model/timeOffsets';

/** The instant so many hours after a day's start, and never later than its end. */
export const scrollPositionToTime = (day: Date | number, positionHours: number) =>
  Math.min(startOfDay(day).getTime() + Math.floor(hoursInMilliseconds(positionHours)), endOfDay(day).getTime());
