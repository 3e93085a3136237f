/*
 * Checks the dictionaries of both sets in all languages: equal keys, matching placeholders, and
 * hints that quote the names shown on the pages. The texts are read through `loadDictionary`, so
 * the staging checks see them after the staging changes have been merged in. Further tests cover
 * deliberately empty texts, the copies that callers get, and the choice of a set by build
 * environment.
 */
import {
  builtInEnglish,
  DICTIONARY_LANGUAGES,
  type DictionaryLanguage,
  type DictionarySet,
  dictionarySetOf,
  loadDictionary,
} from './dictionaries';

const SETS: DictionarySet[] = ['production', 'staging'];
const ALL = SETS.flatMap((set) => DICTIONARY_LANGUAGES.map((language) => [set, language] as const));

/**
 * Sorted, because a language may need the placeholders in another order: '%a% %b%' and '%b% %a%'
 * give the same list.
 */
const placeholdersOf = (text: string) => (text.match(/%[^%]+%/g) ?? []).sort();

/** These texts contain the address of the operator's own page, where the English text has a placeholder. */
const OWN_ADDRESS: Partial<Record<DictionaryLanguage, string[]>> = {
  da: ['SCREEN_UPSELLS_CAMPAIGN_DESCRIPTION'],
  fi: ['SCREEN_UPSELLS_CAMPAIGN_DESCRIPTION'],
};

describe.each(ALL)('the %s dictionary in "%s"', (set, language) => {
  it('has the same keys as the English one, in the same order, and the same placeholders if both have a text', async () => {
    const english = await loadDictionary(set, 'en');
    const dictionary = await loadDictionary(set, language);
    expect(Object.keys(dictionary)).toEqual(Object.keys(english));

    const differing = Object.keys(english).filter((key) => {
      const [ours, theirs] = [dictionary[key]!, english[key]!];
      // A text that is empty in either language is skipped, since some are left empty on purpose.
      return ours && theirs && placeholdersOf(ours).join() !== placeholdersOf(theirs).join();
    });
    // Compares the exact list, so an exception that no longer differs has to be removed from
    // `OWN_ADDRESS`.
    expect(differing).toEqual(set === 'staging' ? (OWN_ADDRESS[language] ?? []) : []);
  });

  it('says where to change the age limit with the names that the pages use', async () => {
    const texts = await loadDictionary(set, language);
    for (const place of ['MESSAGE', 'ERROR_MESSAGE', 'DETAIL_PAGE_HINT']) {
      for (const name of ['SETTINGS_PROFILE_SECTION_TITLE', 'SETTINGS_PROFILE_AGE_RATING_LIMIT']) {
        // Renaming the section or the setting in one language therefore also means changing the
        // three hints that quote it.
        expect(texts[`PROFILE_BLOCK_PROGRAM_${place}`]).toContain(texts[name]);
      }
    }
    expect(texts.PROFILE_AGE_RATING_LIMIT_KIDS_SETTINGS_DESCRIPTION).toContain(texts.MANAGE_BUTTON);
  });
});

it.each([
  [
    'production',
    'da',
    'CONTENT_MARKER_LAST_CHANCE CONTENT_MARKER_LIVE LANGUAGE_AD_EA PROFILE_PARENTAL_LEVEL_SELECTION',
  ],
  ['production', 'fi', 'CONTENT_MARKER_LAST_CHANCE SCREEN_SIGNUP_TITLE LANGUAGE_AD_EA APP_ERROR_AP02_BODY'],
  ['production', 'sv', 'CONTENT_MARKER_LIVE CONTENT_MARKER_NEW_EPISODE SCREEN_DEEPLINK_TRANSITION_HINT_2_ATV'],
  ['staging', 'en', 'CAST_DIALOG_NOT_CONNECTED_TITLE MODULE_MAIN_MENU_HOME_KIDS'],
  ['staging', 'da', 'BUTTON_REGISTER_ACCOUNT BUTTON_RETRY SCREEN_REGISTER_TITLE PROFILE_NAME_EMPTY_ERROR'],
  ['staging', 'fi', 'BUTTON_REGISTER_ACCOUNT BUTTON_RETRY SCREEN_REGISTER_TITLE PROFILE_NAME_EMPTY_ERROR'],
] as const)('%s texts in "%s" are empty on purpose: %s', async (set, language, keys) => {
  const dictionary = await loadDictionary(set, language);
  // A key that is missing altogether fails too, because undefined isn't an empty text.
  expect(keys.split(' ').filter((key) => dictionary[key] !== '')).toEqual([]);
});

it('content markers with a number begin with their placeholder', async () => {
  for (const [set, language] of ALL) {
    const dictionary = await loadDictionary(set, language);
    for (const marker of ['REMAINING_HOURS', 'REMAINING_MIN', 'EXPIRES_SOON', 'EXPIRES_SOON_ONE_DAY_LEFT']) {
      // One placeholder at the very start, then at least one more character and no further percent
      // sign.
      expect(dictionary[`CONTENT_MARKER_${marker}`]).toMatch(/^%[^%]+%[^%]+$/);
    }
  }
});

it('each caller gets a copy, so that merged downloads never change the built-in texts', async () => {
  // A loaded module is kept and shared, so without copies this change would show up in the next
  // call.
  builtInEnglish().OK_BUTTON = 'changed';
  (await loadDictionary('production', 'en')).OK_BUTTON = 'changed';
  expect(builtInEnglish().OK_BUTTON).toBe('OK');
  expect((await loadDictionary('production', 'en')).OK_BUTTON).toBe('OK');
});

it('each build environment has its set of dictionaries, and any other name has none', () => {
  expect(['RELEASE', 'PROD', 'PRE_PROD', 'STAGE', 'DEMO', undefined].map(dictionarySetOf)).toEqual([
    'production',
    'production',
    'production',
    'staging',
    undefined,
    undefined,
  ]);
});
