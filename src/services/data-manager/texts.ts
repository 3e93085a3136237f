import { withKey } from 'src/config/configurationKey';
import type { CcLanguage } from 'src/config/types';
import { warn } from 'src/platform/logger';
import { httpClient } from 'src/services/http/httpClient';
import { mergeTranslations } from 'src/services/locale/translationSetup';

/** A start chooses a language twice: the user's last one, then that of the profile. */
const FRESH_MS = 60_000;
const mergedAt = new Map<string, number>();

/** Lays the configured languages' own texts over the built-in ones, which stay where a download fails. */
export async function getTranslationsData(languages: readonly CcLanguage[], key: string): Promise<void> {
  await Promise.all(languages.map((language) => downloadTexts(language, key)));
}

async function downloadTexts({ code, url }: CcLanguage, key: string) {
  if (!url || Date.now() - (mergedAt.get(url) ?? 0) < FRESH_MS) return;
  try {
    const response = await httpClient.get(withKey(url, key));
    await mergeTranslations(code, response.data);
    mergedAt.set(url, Date.now());
  } catch (error) {
    warn('getTranslationsData', error);
  }
}
