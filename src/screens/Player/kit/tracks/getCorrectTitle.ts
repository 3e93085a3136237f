import { LANGUAGE_NAMES } from 'src/services/locale/languageNames';
import { LANGUAGES, LANGUAGES_CAST } from 'src/services/locale/localeConstants';
import { AD_LANGUAGES_MAPPING, HOH_LANGUAGES_MAPPING } from 'src/services/playback/playerConstants';

const capitalised = (text: string) => text.charAt(0).toUpperCase() + text.slice(1);

/** Returns the title of a track for the menu: a text key, or the final text for languages without a key. */
export function getCorrectTitle(title: string | undefined, language: string | undefined, isAudio: boolean) {
  if (!language) return title;
  const special = (isAudio ? AD_LANGUAGES_MAPPING : HOH_LANGUAGES_MAPPING)[language];
  const known = [...LANGUAGES, ...LANGUAGES_CAST].find(({ id }) => id === language);
  return special ?? known?.title ?? LANGUAGE_NAMES[language]?.englishName ?? capitalised(language);
}
