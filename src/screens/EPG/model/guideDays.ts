import { addDays } from 'date-fns/addDays';
import { isToday } from 'date-fns/isToday';
import { isTomorrow } from 'date-fns/isTomorrow';
import { isYesterday } from 'date-fns/isYesterday';
import { startOfDay } from 'date-fns/startOfDay';
import { translate } from 'src/services/locale/translationSetup';
import { LANGUAGE_KEYS } from 'src/translations/keys/languageKeys';

const { DAY_TO_TRANSLATION, MONTH_TO_TRANSLATION } = LANGUAGE_KEYS.EPG;

const DAYS_EACH_WAY = 7;

/** "Today", or "Mon, 5 Feb". */
export function getTheDayName(date: Date | number): string {
  if (isToday(date)) return translate('DAY_NAME_TODAY');
  if (isTomorrow(date)) return translate('DAY_NAME_TOMORROW');
  if (isYesterday(date)) return translate('DAY_NAME_YESTERDAY');
  const day = new Date(date);
  const month = translate(MONTH_TO_TRANSLATION[day.getMonth()]);
  return `${translate(DAY_TO_TRANSLATION[day.getDay()])}, ${day.getDate()} ${month}`;
}

/** The near days go by the same word in every language. */
export function getTheDayNameTestIds(date: Date | number): string {
  if (isToday(date)) return 'today';
  if (isTomorrow(date)) return 'tomorrow';
  if (isYesterday(date)) return 'yesterday';
  return getTheDayName(date);
}

/** The days that the guide offers, with today in the middle. */
export function createDataDayPicker(): Date[] {
  const now = new Date();
  return Array.from({ length: 2 * DAYS_EACH_WAY + 1 }, (_, index) => startOfDay(addDays(now, index - DAYS_EACH_WAY)));
}
