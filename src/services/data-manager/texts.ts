import { withKey } from 'src/config/configurationKey';
import type { CcLanguage } from 'src/config/types';
import { warn } from 'src/platform/logger';
import { httpClient } from 'src/services/http/httpClient';
import { getSession } from 'src/services/http/session';
import { mergeTranslations, readTexts } from 'src/services/locale/translationSetup';
import { getCachedResponse, networkFirst } from 'src/services/responseCache/responseCache';

/**
 * How long the same texts are not downloaded again. A start first sets the user's last language and then the profile's
 * language. If they are the same, one download is enough.
 */
const MAX_AGE_MS = 60_000;
const mergedAt = new Map<string, number>();
/** A new configuration and a change of language often need the same texts at the same moment. */
const runningDownloads = new Map<string, Promise<boolean>>();

/** The key of a language in these maps. It contains the viewer, because another viewer has to load the texts again. */
const nameOf = (language: string) => `${getSession().getViewer()} ${language}`;

/**
 * Downloads the configured languages' texts, which replace the built-in ones. If a download fails, the texts of the
 * last successful one are used. Returns whether all downloads have succeeded.
 */
export async function getTranslationsData(languages: readonly CcLanguage[], key: string): Promise<boolean> {
  const results = await Promise.all(languages.map((language) => downloadTexts(language, key)));
  return !results.includes(false);
}

async function downloadTexts({ code, url }: CcLanguage, key: string): Promise<boolean> {
  const name = nameOf(code);
  if (!url || Date.now() - (mergedAt.get(name) ?? 0) < MAX_AGE_MS) return true;
  const download =
    runningDownloads.get(name) ?? mergeDownload(code, withKey(url, key)).finally(() => runningDownloads.delete(name));
  runningDownloads.set(name, download);
  return download;
}

async function mergeDownload(code: string, address: string): Promise<boolean> {
  const name = nameOf(code);
  try {
    const request = async () => (await httpClient.get(address)).data;
    const { value, isFresh } = await networkFirst({ service: 'texts', varyBy: code, request, read: readTexts });
    await mergeTranslations(code, value);
    if (isFresh) mergedAt.set(name, Date.now());
    return isFresh;
  } catch (error) {
    warn('getTranslationsData', error);
    return false;
  }
}

/**
 * Adds a language's texts that an earlier run has downloaded and stored on the device. The built-in texts lack the
 * titles of rows, for example.
 */
export async function applyCachedTexts(language: string): Promise<void> {
  const name = nameOf(language);
  if (mergedAt.has(name)) return;
  const texts = await getCachedResponse('texts', readTexts, language);
  // Texts that were downloaded in the meantime are newer.
  if (texts && !mergedAt.has(name)) await mergeTranslations(language, texts);
}
