import i18next, { type BackendModule } from 'i18next';
import { initReactI18next } from 'react-i18next';
import { buildSettings } from 'src/environments/buildSettings';
import { loadedInTime } from 'src/platform/loadedInTime';
import { markLanguage } from 'src/platform/locale';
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

// The build decides, not the environment picked on the developer page.
const dictionarySet = dictionarySetOf(buildSettings.ENV);

const isAppLanguage = (language: string): language is DictionaryLanguage => LANGUAGES.some(({ id }) => id === language);

const failedLanguages = new Set<string>();

/** Brings a language's dictionary when it is first switched to: only English is there from the start. */
const builtInDictionaries: BackendModule = {
  type: 'backend',
  init() {},
  read(language, _namespace, done) {
    if (!dictionarySet || !isAppLanguage(language)) {
      done(null, {});
      return;
    }
    const tryAgain = true;
    loadedInTime(loadDictionary(dictionarySet, language)).then(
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
// What has no dictionary shows English.
i18n.on('languageChanged', () => markLanguage(i18n.resolvedLanguage ?? 'en'));

/** Settles when the device's own language can be shown; until then its texts are English. */
export const translationReady: Promise<unknown> = i18n
  .use(builtInDictionaries)
  .use(initReactI18next)
  .init({
    resources: dictionarySet ? { en: { [NAMESPACE]: builtInEnglish() } } : {},
    partialBundledLanguages: true,
    initAsync: false,
    lng: defaultLanguage,
    fallbackLng: [defaultLanguage, 'en'],
    load: 'currentOnly',
    maxRetries: 2,
    debug: false,
    react: { useSuspense: false },
    // Keys are matched whole, dots and colons included, and an empty text is a text.
    keySeparator: false,
    nsSeparator: false,
    ignoreJSONStructure: false,
    returnEmptyString: true,
    // Profile names and server messages pass through the lookup, so nothing in a text may be taken for a command.
    overloadTranslationOptionHandler: () => ({ skipInterpolation: true }),
  })
  .catch((error) => console.warn('i18n error: ', error));

/** The texts change once the language's dictionary is there. */
export async function switchLanguage(language: string): Promise<void> {
  // The library never asks again by itself for what has failed once.
  if (failedLanguages.delete(language)) await i18n.reloadResources(language, NAMESPACE);
  await i18n.changeLanguage(language);
}

/** For use outside components: the text does not follow a later change of language. No key gives no text. */
export function translate<const Key extends string>(key: KnownKey<Key> | undefined): string {
  return key ? i18n.t(key) : '';
}

/** How the operator names texts: "HOME_TOP_TEN". Nobody writes a title so. */
const TEXT_NAME = /^[A-Z\d.-]*_[A-Z\d_.-]*$/;

/**
 * For titles of the configuration, which are texts or name one: a text that the client does not have shows nothing in place
 * of its name. Not for what people write, as a profile's name.
 */
export const translateTitle = (title = ''): string =>
  TEXT_NAME.test(title) && !i18n.exists(title) ? '' : translate(title);

/** After this the client goes on in the language it has, and changes when the texts arrive. */
const LONGEST_WAIT_FOR_TEXTS_MS = 5000;

/** For who has to wait for the texts: a stalled connection would keep them for a minute. */
export const switchLanguageInTime = (language: string): Promise<unknown> =>
  Promise.race([switchLanguage(language), new Promise((resolve) => setTimeout(resolve, LONGEST_WAIT_FOR_TEXTS_MS))]);

/** The texts of a download by their keys; nothing for one that holds none. */
export function readTexts(data: unknown): Dictionary | undefined {
  if (typeof data !== 'object' || data === null || Array.isArray(data)) return undefined;
  const texts = Object.entries(data).filter(([key, text]) => typeof text === 'string' && key !== '__proto__');
  return texts.length > 0 ? Object.fromEntries(texts) : undefined;
}

/** Lays downloaded texts over a language's built-in ones. */
export async function mergeTranslations(language: string, texts: Dictionary): Promise<void> {
  await i18n.loadLanguages(language);
  i18n.addResourceBundle(language, NAMESPACE, texts, true, true);
}
