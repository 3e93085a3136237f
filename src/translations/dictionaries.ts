import type { DictionaryLanguage } from './rows/textRow';

export type { DictionaryLanguage };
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

/**
 * Returns the English texts, which replace missing texts of all languages. They are loaded without `import()`, because
 * the first screen needs them. Each call returns a copy, because callers add downloaded texts to it. The comparison
 * with "STAGE" must stay in this form: the bundler replaces the variable by its value, and can then leave out the file
 * that isn't needed.
 */
export const builtInEnglish = (): Record<string, string> => ({
  ...(process.env.EXPO_PUBLIC_ENV === 'STAGE'
    ? require('./generated/staging.en.generated.json')
    : require('./generated/production.en.generated.json')),
});

type DictionaryModule = Promise<{ default: Dictionary }>;

// The bundler only finds modules whose names are literal texts.
const LOADERS: Record<DictionarySet, Record<DictionaryLanguage, () => DictionaryModule>> = {
  production: {
    en: () => import('./generated/production.en.generated.json'),
    no: () => import('./generated/production.no.generated.json'),
    sv: () => import('./generated/production.sv.generated.json'),
    da: () => import('./generated/production.da.generated.json'),
    fi: () => import('./generated/production.fi.generated.json'),
  },
  staging: {
    en: () => import('./generated/staging.en.generated.json'),
    no: () => import('./generated/staging.no.generated.json'),
    sv: () => import('./generated/staging.sv.generated.json'),
    da: () => import('./generated/staging.da.generated.json'),
    fi: () => import('./generated/staging.fi.generated.json'),
  },
};

export async function loadDictionary(
  set: DictionarySet,
  language: DictionaryLanguage,
): Promise<Record<string, string>> {
  return { ...(await LOADERS[set][language]()).default };
}
