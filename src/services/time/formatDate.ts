import { format } from 'date-fns/format';
import { isToday } from 'date-fns/isToday';
import { isTomorrow } from 'date-fns/isTomorrow';
import { isYesterday } from 'date-fns/isYesterday';
import { translate } from 'src/services/locale/translationSetup';
import { LANGUAGE_KEYS } from 'src/translations/keys/languageKeys';

export const TIME_FORMAT_HH_MM = 'HH:mm';

/** "20:15" */
export const clockText = (time: Date | number): string => format(time, TIME_FORMAT_HH_MM);

const { DAY_TO_TRANSLATION, MONTH_TO_TRANSLATION } = LANGUAGE_KEYS.EPG;

/** "Today", "Yesterday", "Tomorrow", or "Friday, 05 June" in the app's language. */
export const formatDate = (date: Date | number): string => dayText(date, 2);

/** Like `formatDate`, but without a zero in front of the day: "Friday, 5 June". */
export const getTheDayName = (date: Date | number): string => dayText(date, 1);

function dayText(date: Date | number, digits: number): string {
  if (isToday(date)) return translate('DAY_NAME_TODAY');
  if (isYesterday(date)) return translate('DAY_NAME_YESTERDAY');
  if (isTomorrow(date)) return translate('DAY_NAME_TOMORROW');
  const day = new Date(date);
  const dayOfMonth = String(day.getDate()).padStart(digits, '0');
  const month = translate(MONTH_TO_TRANSLATION[day.getMonth()]);
  return `${translate(DAY_TO_TRANSLATION[day.getDay()])}, ${dayOfMonth} ${month}`;
}
