import type { DictionaryLanguage } from 'src/translations/dictionaries';

/**
 * Converts a device's language code into the app's own one. Unknown codes are returned unchanged. Despite its name, the
 * function never returns a country.
 */
export function languageCodeToCountryCode(code: string): string {
  return languageCodeToSystemLanguage(code) ?? code;
}

export function languageCodeToSystemLanguage(code: string): string | undefined {
  switch (code) {
    case 'no':
    case 'nd':
    case 'nn':
    case 'nb':
      return 'no';
    case 'sv':
    case 'se':
      return 'sv';
    case 'da':
    case 'dk':
      return 'da';
    case 'fi':
      return 'fi';
    default:
      return undefined;
  }
}

/**
 * Splits "nb-NO" or "nb_NO" into language and region. Only the first hyphen counts, so the region of "zh-Hans-CN" is
 * "Hans-CN".
 */
export function parseLocale(locale: string): { language: string; region: string } {
  const [language = '', region = ''] = locale.replace('-', '_').split('_');
  return { language, region };
}

export const LANGUAGES_COUNTRY: Readonly<Record<string, string>> = {
  no: 'no',
  sv: 'se',
  da: 'dk',
  fi: 'fi',
} satisfies Record<Exclude<DictionaryLanguage, 'en'>, string>;

export function countryOfLanguage(language: string): string {
  return (Object.hasOwn(LANGUAGES_COUNTRY, language) && LANGUAGES_COUNTRY[language]) || 'no';
}
