import { CAST_TEXT_KEYS } from './castTextKeys';
import { LANGUAGE_KEYS } from './languageKeys';
import { LOGIN_TEXT_KEYS } from './loginTextKeys';
import { SHARED_TEXT_KEYS } from './sharedTextKeys';
import { UI_TEXT_KEYS } from './uiTextKeys';

const textsIn = (table: object): string[] =>
  Object.values(table).flatMap((value) => (typeof value === 'string' ? [value] : textsIn(value)));

test('the text-key tables are complete', () => {
  expect([LANGUAGE_KEYS, UI_TEXT_KEYS, LOGIN_TEXT_KEYS, CAST_TEXT_KEYS].map((table) => textsIn(table).length)).toEqual([
    138, 53, 12, 12,
  ]);
  expect(Object.keys(LANGUAGE_KEYS)).toHaveLength(29);
  expect(Object.keys(SHARED_TEXT_KEYS)).toHaveLength(67);
});

test('days count from Sunday and months from January', () => {
  const sundayInDecember = new Date(2025, 11, 7);
  expect(LANGUAGE_KEYS.EPG.DAY_TO_TRANSLATION[sundayInDecember.getDay()]).toBe('DAY_NAME_SUNDAY');
  expect(LANGUAGE_KEYS.EPG.MONTH_TO_TRANSLATION[sundayInDecember.getMonth()]).toBe('MONTH_NAME_DECEMBER');
});
