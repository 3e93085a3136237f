import type { Dictionary, DictionarySet } from '../dictionaries';
import { EDITORIAL_TEXTS } from './editorial';
import { ERROR_TEXTS } from './errors';
import { PLAYER_TEXTS } from './player';
import { PROFILE_TEXTS } from './profiles';
import { SCREEN_TEXTS } from './screens';
import { ABSENT_IN_STAGING, STAGING_CHANGES, STAGING_ONLY_TEXTS } from './staging';
import { type DictionaryLanguage, type TextRows, textOf } from './textRow';
import { VOCABULARY_TEXTS } from './vocabulary';

const FAMILIES = [VOCABULARY_TEXTS, ERROR_TEXTS, SCREEN_TEXTS, PROFILE_TEXTS, PLAYER_TEXTS, EDITORIAL_TEXTS];

/** The rows of all families in one table. A key in two families would silently lose one of its texts. */
export function joinFamilies(families: readonly TextRows[]): TextRows {
  const joined: Record<string, TextRows[string]> = {};
  for (const [key, row] of families.flatMap((family) => Object.entries(family))) {
    if (Object.hasOwn(joined, key)) throw new Error(`Two rows for the key "${key}"`);
    joined[key] = row;
  }
  return joined;
}

export function assembleDictionary(set: DictionarySet, language: DictionaryLanguage): Dictionary {
  const rows =
    set === 'production'
      ? Object.entries(joinFamilies(FAMILIES))
      : Object.entries(joinFamilies([...FAMILIES, STAGING_ONLY_TEXTS])).filter(([key]) => !ABSENT_IN_STAGING.has(key));
  const changes = set === 'staging' ? STAGING_CHANGES : {};
  return Object.fromEntries(rows.map(([key, row]) => [key, changes[key]?.[language] ?? textOf(row, language)]));
}
