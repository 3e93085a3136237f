/** The app's own language code of a device's; an unknown one comes back as it is. Despite the name, never a country. */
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

/** "nb-NO" and "nb_NO" alike. Only the first hyphen separates: a script or variant stays with the region. */
export function parseLocale(locale: string): { language: string; region: string } {
  const [language = '', region = ''] = locale.replace('-', '_').split('_');
  return { language, region };
}

export const LANGUAGES_COUNTRY: Readonly<Record<string, string>> = { no: 'no', sv: 'se', da: 'dk', fi: 'fi' };

export function countryOfLanguage(language: string): string {
  return (Object.hasOwn(LANGUAGES_COUNTRY, language) && LANGUAGES_COUNTRY[language]) || 'no';
}
