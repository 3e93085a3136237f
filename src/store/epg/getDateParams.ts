import { addDays } from 'date-fns/addDays';
import { endOfDay } from 'date-fns/endOfDay';
import { startOfDay } from 'date-fns/startOfDay';
import { timeLineDaysCount } from './guideConstants';
import type { EpgParams } from './types';

const DAYS_EACH_WAY = (timeLineDaysCount - 1) / 2;

/** Returns the first and the last day of the guide, which has the given date in the middle. */
export const getDateParams = (date: Date | number): EpgParams => ({
  startDay: startOfDay(addDays(date, -DAYS_EACH_WAY)),
  endDay: endOfDay(addDays(date, DAYS_EACH_WAY)),
});
