import { languageCodeToCountryCode } from './languageCodes';
import { defaultLanguage, deviceLanguage, LIST_AVAILABLE_COUNTRIES } from './localeConstants';

interface ConfiguredLanguage {
  code: string;
  default?: boolean;
}

/** A Nordic device keeps its own language, whether or not the configuration lists it; others get the configured one. */
export function findBestAvailableLanguage(
  languages: readonly ConfiguredLanguage[],
  ofDevice: string = deviceLanguage,
): string {
  const language = languageCodeToCountryCode(ofDevice);
  if (LIST_AVAILABLE_COUNTRIES.includes(language)) return language;
  return languages.find((entry) => entry.default)?.code ?? defaultLanguage;
}
