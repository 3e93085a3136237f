/*
 * Guards the order of the day and month names, which are looked up with the numbers from
 * `getDay()` and `getMonth()`.
 */
import { LANGUAGE_KEYS } from './languageKeys';

test('days count from Sunday and months from January', () => {
  const sundayInDecember = new Date(2025, 11, 7);
  expect(LANGUAGE_KEYS.EPG.DAY_TO_TRANSLATION[sundayInDecember.getDay()]).toBe('DAY_NAME_SUNDAY');
  expect(LANGUAGE_KEYS.EPG.MONTH_TO_TRANSLATION[sundayInDecember.getMonth()]).toBe('MONTH_NAME_DECEMBER');
});
