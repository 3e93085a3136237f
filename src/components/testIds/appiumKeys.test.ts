import { APPIUM_KEYS } from './appiumKeys';

const identifiersIn = (table: object): string[] =>
  Object.values(table).flatMap((value) =>
    typeof value === 'string' ? [value] : typeof value === 'function' ? [] : identifiersIn(value),
  );

test('the table of test identifiers is complete', () => {
  expect(Object.keys(APPIUM_KEYS)).toHaveLength(15);
  expect(identifiersIn(APPIUM_KEYS)).toHaveLength(178);
});

test('the identifiers of settings rows contain their quality or language, and are empty for an unknown one', () => {
  const { VIDEO_QUALITY, LANGUAGE } = APPIUM_KEYS.SETTINGS;
  expect(['2', '4'].map(VIDEO_QUALITY.GET_TESTID_BY_QUALITY)).toEqual(['settings_page_VIDEO_QUALITY_MEDIUM', '']);
  expect(['sv', 'nb'].map(LANGUAGE.GET_TESTID_BY_LANGUAGE)).toEqual(['settings_page_swedish_app_language', '']);
});
