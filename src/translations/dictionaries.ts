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

/** The dictionaries of a build's environment; an environment without dictionaries shows keys until texts are downloaded. */
export function dictionarySetOf(buildEnvironment: string | undefined): DictionarySet | undefined {
  return SET_BY_ENVIRONMENT.get(buildEnvironment);
}

// Callers merge downloaded texts into the table they get, so each gets its own.

/**
 * English is the last resort of every lookup and must be there before the first screen. The bundler writes the build's
 * environment in here and leaves out the set that it rules out, so the comparison has to stand in this place.
 */
export const builtInEnglish = (): Record<string, string> => ({
  ...(process.env.EXPO_PUBLIC_ENV === 'STAGE'
    ? require('./generated/staging.en.generated.json')
    : require('./generated/production.en.generated.json')),
});

type DictionaryModule = Promise<{ default: Dictionary }>;

// The bundler finds modules by their literal names only.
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
