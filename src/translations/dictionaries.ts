export const DICTIONARY_LANGUAGES = ['en', 'no', 'sv', 'da', 'fi'] as const;
export type DictionaryLanguage = (typeof DICTIONARY_LANGUAGES)[number];
export type DictionarySet = 'production' | 'staging';
export type Dictionary = Readonly<Record<string, string>>;

const SET_BY_ENVIRONMENT = new Map<string | undefined, DictionarySet>([
  ['RELEASE', 'production'],
  ['PROD', 'production'],
  ['PRE_PROD', 'production'],
  ['STAGE', 'staging'],
]);

/**
 * Returns the set of dictionaries for a build's environment. Without a set, the client shows text keys until the texts
 * are downloaded.
 */
export function dictionarySetOf(buildEnvironment: string | undefined): DictionarySet | undefined {
  return SET_BY_ENVIRONMENT.get(buildEnvironment);
}

type StagingTexts = Readonly<Record<DictionaryLanguage, Dictionary>> & { absent: readonly string[] };

/** In staging, some texts are different, and some keys are absent. */
const inStaging = (texts: Dictionary, language: DictionaryLanguage, staging: StagingTexts) =>
  Object.fromEntries(
    Object.entries({ ...texts, ...staging[language] }).filter(([key]) => !staging.absent.includes(key)),
  );

/**
 * Returns the English texts, which replace missing texts of all languages. They are loaded without `import()`, because
 * the first screen needs them. Each call returns a copy, because callers add downloaded texts to it. The comparison
 * with "STAGE" must stay in this form: the bundler replaces the variable by its value, and can then leave out the file
 * that isn't needed.
 */
export const builtInEnglish = (): Record<string, string> => ({
  ...(process.env.EXPO_PUBLIC_ENV === 'STAGE'
    ? inStaging(require('./texts/en.json'), 'en', require('./texts/staging.json'))
    : require('./texts/en.json')),
});

// The bundler only finds modules whose names are literal texts.
const LOADERS: Record<DictionaryLanguage, () => Promise<{ default: Dictionary }>> = {
  en: () => import('./texts/en.json'),
  no: () => import('./texts/no.json'),
  sv: () => import('./texts/sv.json'),
  da: () => import('./texts/da.json'),
  fi: () => import('./texts/fi.json'),
};

export async function loadDictionary(
  set: DictionarySet,
  language: DictionaryLanguage,
): Promise<Record<string, string>> {
  const { default: texts } = await LOADERS[language]();
  if (set === 'production') return { ...texts };
  return inStaging(texts, language, (await import('./texts/staging.json')).default);
}
