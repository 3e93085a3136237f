import i18next, { type BackendModule } from 'i18next';
import { buildSettings } from 'src/environments/buildSettings';
import { importWithTimeout } from 'src/platform/importWithTimeout';
import { markLanguage } from 'src/platform/locale';
import { withTimeout } from 'src/services/time/withTimeout';
import {
  builtInEnglish,
  type Dictionary,
  type DictionaryLanguage,
  dictionarySetOf,
  loadDictionary,
} from 'src/translations/dictionaries';
import type { KnownKey } from 'src/translations/keys/TextKey';
import { defaultLanguage, LANGUAGES } from './localeConstants';

const NAMESPACE = 'translation';

// The environment of the build counts here, not the one that was chosen on the developer page.
const dictionarySet = dictionarySetOf(buildSettings.ENV);

const isAppLanguage = (language: string): language is DictionaryLanguage => LANGUAGES.some(({ id }) => id === language);

const failedLanguages = new Set<string>();

/** Loads a language's dictionary when the client first switches to it. Only English is available from the start. */
const builtInDictionaries: BackendModule = {
  type: 'backend',
  init() {},
  read(language, _namespace, done) {
    if (!dictionarySet || !isAppLanguage(language)) {
      done(null, {});
      return;
    }
    const tryAgain = true;
    importWithTimeout(loadDictionary(dictionarySet, language)).then(
      (dictionary) => {
        failedLanguages.delete(language);
        done(null, dictionary);
      },
      (error) => {
        failedLanguages.add(language);
        done(error, tryAgain);
      },
    );
  },
};

export const i18n = i18next.createInstance();
// Browsers need the language of the visible texts. These are English if the chosen language has no dictionary.
i18n.on('languageChanged', () => markLanguage(i18n.resolvedLanguage ?? 'en'));

/** Resolves when the texts of the device's language are loaded. Until then, all texts are English. */
export const translationReady: Promise<unknown> = i18n
  .use(builtInDictionaries)
  .init({
    resources: dictionarySet ? { en: { [NAMESPACE]: builtInEnglish() } } : {},
    partialBundledLanguages: true,
    initAsync: false,
    lng: defaultLanguage,
    fallbackLng: [defaultLanguage, 'en'],
    load: 'currentOnly',
    maxRetries: 2,
    debug: false,
    // Dots and colons are normal characters of a key, and an empty text is valid.
    keySeparator: false,
    nsSeparator: false,
    ignoreJSONStructure: false,
    returnEmptyString: true,
    // Turns off the placeholders of i18next. The client also passes profile names and server messages to `translate`,
    // and a placeholder in them must not be evaluated.
    overloadTranslationOptionHandler: () => ({ skipInterpolation: true }),
  })
  .catch((error) => console.warn('i18n error: ', error));

/** Switches the texts to another language when its dictionary is loaded. */
export async function switchLanguage(language: string): Promise<void> {
  // i18next never retries a failed dictionary by itself.
  if (failedLanguages.delete(language)) await i18n.reloadResources(language, NAMESPACE);
  await i18n.changeLanguage(language);
}

/**
 * Returns the text for a key in the current language, or an empty text without a key. Components get this function from
 * `useTranslate`, so that they render again when the language changes.
 */
export function translate<const Key extends string>(key: KnownKey<Key> | undefined): string {
  return key ? i18n.t(key) : '';
}

/** The form of the operator's text keys, such as "HOME_TOP_TEN". No real title looks like this. */
const TEXT_NAME = /^[A-Z\d.-]*_[A-Z\d_.-]*$/;

/**
 * For titles of the configuration, which are either the text itself or its key. If the client doesn't have the text for
 * a key, the title is empty. Don't use this for texts that people write, such as profile names.
 *
 * Some of the operator's texts end with line breaks, which would leave empty lines below the title.
 */
export const translateTitle = (title = ''): string =>
  TEXT_NAME.test(title) && !i18n.exists(title) ? '' : translate(title).replace(/\n+$/, '');

/**
 * Like `switchLanguage`, but resolves after five seconds at the latest. On a stalled connection, the caller would
 * otherwise wait for the texts for a minute. The client then continues in the current language, and switches when the
 * texts arrive.
 */
export const switchLanguageWithTimeout = (language: string): Promise<unknown> => withTimeout(switchLanguage(language));

/** The texts of a download by their keys, or undefined if it contains none. */
export function readTexts(data: unknown): Dictionary | undefined {
  if (typeof data !== 'object' || data === null || Array.isArray(data)) return undefined;
  const texts = Object.entries(data).filter(([key, text]) => typeof text === 'string' && key !== '__proto__');
  return texts.length > 0 ? Object.fromEntries(texts) : undefined;
}

/** Adds downloaded texts to a language. They replace the built-in texts that have the same keys. */
export async function mergeTranslations(language: string, texts: Dictionary): Promise<void> {
  await i18n.loadLanguages(language);
  i18n.addResourceBundle(language, NAMESPACE, texts, true, true);
}
