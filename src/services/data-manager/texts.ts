import { withKey } from 'src/config/configurationKey';
import type { CcLanguage } from 'src/config/types';
import { warn } from 'src/platform/logger';
import { httpClient } from 'src/services/http/httpClient';
import { theSession } from 'src/services/http/session';
import { freshOrLast, lastReply } from 'src/services/lastReplies/lastReplies';
import { mergeTranslations, readTexts } from 'src/services/locale/translationSetup';

/** A start chooses a language twice: the user's last one, then that of the profile. */
const FRESH_MS = 60_000;
const mergedAt = new Map<string, number>();

/** Texts are kept for one viewer: the next one has to load them again. */
const nameOf = (language: string) => `${theSession().getViewer()} ${language}`;

/**
 * Lays the configured languages' own texts over the built-in ones. Where a download fails, those of the last one serve.
 * Tells whether all were downloaded.
 */
export async function getTranslationsData(languages: readonly CcLanguage[], key: string): Promise<boolean> {
  const results = await Promise.all(languages.map((language) => downloadTexts(language, key)));
  return !results.includes(false);
}

async function downloadTexts({ code, url }: CcLanguage, key: string): Promise<boolean> {
  const name = nameOf(code);
  if (!url || Date.now() - (mergedAt.get(name) ?? 0) < FRESH_MS) return true;
  try {
    const ask = async () => (await httpClient.get(withKey(url, key))).data;
    const { value, isFresh } = await freshOrLast({ service: 'texts', of: code, ask, read: readTexts });
    await mergeTranslations(code, value);
    if (isFresh) mergedAt.set(name, Date.now());
    return isFresh;
  } catch (error) {
    warn('getTranslationsData', error);
    return false;
  }
}

/** Lays a language's texts of the last run over the built-in ones: the titles of rows are among them. */
export async function layLastTexts(language: string): Promise<void> {
  // Those of this run are newer.
  if (mergedAt.has(nameOf(language))) return;
  const texts = await lastReply('texts', readTexts, language);
  if (texts) await mergeTranslations(language, texts);
}
