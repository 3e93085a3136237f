import { withKey } from 'src/config/configurationKey';
import type { CcLanguage } from 'src/config/types';
import { warn } from 'src/platform/logger';
import { httpClient } from 'src/services/http/httpClient';
import { mergeTranslations } from 'src/services/locale/translationSetup';

/** Lays the configured languages' own texts over the built-in ones, which stay where a download fails. */
export async function getTranslationsData(languages: readonly CcLanguage[], key: string): Promise<void> {
  await Promise.all(languages.map((language) => downloadTexts(language, key)));
}

async function downloadTexts({ code, url }: CcLanguage, key: string) {
  if (!url) return;
  try {
    const response = await httpClient.get(withKey(url, key));
    await mergeTranslations(code, response.data);
  } catch (error) {
    warn('getTranslationsData', error);
  }
}
