import { languageCodeToCountryCode } from './languageCodes';
import { defaultLanguage, deviceLanguage, LIST_AVAILABLE_COUNTRIES } from './localeConstants';

interface ConfiguredLanguage {
  code: string;
  default?: boolean;
}

/**
 * The language of a Nordic device, even if the configuration doesn't list it. Other devices get the configured default.
 */
export function findBestAvailableLanguage(
  languages: readonly ConfiguredLanguage[],
  ofDevice: string = deviceLanguage,
): string {
  const language = languageCodeToCountryCode(ofDevice);
  if (LIST_AVAILABLE_COUNTRIES.includes(language)) return language;
  return languages.find((entry) => entry.default)?.code ?? defaultLanguage;
}
