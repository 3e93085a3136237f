import { addDays } from 'date-fns/addDays';
import { isToday } from 'date-fns/isToday';
import { isTomorrow } from 'date-fns/isTomorrow';
import { isYesterday } from 'date-fns/isYesterday';
import { startOfDay } from 'date-fns/startOfDay';
import { getTheDayName } from 'src/services/time/formatDate';
import { hoursInMilliseconds } from './timeOffsets';

const DAYS_EACH_WAY = 7;

/** Returns a day's name for its test ID. "today", "tomorrow" and "yesterday" are the same in every language. */
export function getTheDayNameTestIds(date: Date | number): string {
  if (isToday(date)) return 'today';
  if (isTomorrow(date)) return 'tomorrow';
  if (isYesterday(date)) return 'yesterday';
  return getTheDayName(date);
}

/** Returns the length of a day in hours: 23 or 25 when the clock changes, otherwise 24. */
export const hoursOfDay = (dayStart: Date | number) =>
  (startOfDay(addDays(dayStart, 1)).getTime() - startOfDay(dayStart).getTime()) / hoursInMilliseconds();

/** The days that the guide offers, with today in the middle. */
export function createDataDayPicker(): Date[] {
  const now = new Date();
  return Array.from({ length: 2 * DAYS_EACH_WAY + 1 }, (_, index) => startOfDay(addDays(now, index - DAYS_EACH_WAY)));
}
