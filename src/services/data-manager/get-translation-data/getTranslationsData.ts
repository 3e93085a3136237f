import type { CcLanguage } from 'src/config/types';
import { warn } from 'src/platform/logger';
import { httpClient } from 'src/services/http/httpClient';
import { mergeTranslations, switchLanguage } from 'src/services/locale/translationSetup';
import { store } from 'src/store/core/store';
import { selectLanguage } from 'src/store/user/selectors';

interface TranslationsRequest {
  languages: readonly CcLanguage[];
  currentLanguage: string;
}

/** Lays the configured languages' own texts over the built-in ones, which stay where a download fails. */
export async function getTranslationsData({ languages, currentLanguage }: TranslationsRequest): Promise<void> {
  await Promise.all(languages.map(downloadTexts));
  // The viewer may have chosen another language while the texts were on their way.
  if (selectLanguage(store.getState()) === currentLanguage) await switchLanguage(currentLanguage);
}

async function downloadTexts({ code, url }: CcLanguage) {
  if (!url) return;
  try {
    const response = await httpClient.get(url);
    await mergeTranslations(code, response.data);
  } catch (error) {
    warn('getTranslationsData', error);
  }
}
