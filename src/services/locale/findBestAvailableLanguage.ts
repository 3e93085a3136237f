import { languageCodeToCountryCode } from './languageCodes';
import { defaultLanguage, deviceLanguage, LIST_AVAILABLE_COUNTRIES } from './localeConstants';

interface ConfiguredLanguage {
  code: string;
  default?: boolean;
}

/**
 * Returns the app language for a device's language. A Nordic language is returned even if the configuration doesn't
 * list it. For any other language, this is the default language of the configuration.
 */
export function findBestAvailableLanguage(
  languages: readonly ConfiguredLanguage[],
  ofDevice: string = deviceLanguage,
): string {
  const language = languageCodeToCountryCode(ofDevice);
  if (LIST_AVAILABLE_COUNTRIES.includes(language)) return language;
  return languages.find((entry) => entry.default)?.code ?? defaultLanguage;
}
