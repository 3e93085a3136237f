import { findBestAvailableLanguage } from './findBestAvailableLanguage';
import { countryOfLanguage, languageCodeToSystemLanguage, parseLocale } from './languageCodes';

test.each([
  ['nb-NO', 'nb', 'NO', 'no', 'no'],
  ['sv_SE', 'sv', 'SE', 'sv', 'se'],
  ['da-DK', 'da', 'DK', 'da', 'dk'],
  ['fi-FI', 'fi', 'FI', 'fi', 'fi'],
  ['en-GB', 'en', 'GB', undefined, 'no'],
  ['zh-Hans-CN', 'zh', 'Hans-CN', undefined, 'no'],
  ['sv', 'sv', '', 'sv', 'se'],
])('a device set to %s has language %s and region %s', (locale, language, region, appLanguage, country) => {
  expect(parseLocale(locale)).toEqual({ language, region });
  expect(languageCodeToSystemLanguage(language)).toBe(appLanguage);
  expect(countryOfLanguage(language)).toBe(country);
});

test('a Nordic device keeps its language, others get the configured default', () => {
  const languages = [
    { code: 'sv', default: false },
    { code: 'da', default: true },
  ];
  expect(findBestAvailableLanguage(languages, 'nb')).toBe('no');
  expect(findBestAvailableLanguage([], 'fi')).toBe('fi');
  expect(findBestAvailableLanguage(languages, 'en')).toBe('da');
  expect(findBestAvailableLanguage([], 'en')).toBe('en');
});
