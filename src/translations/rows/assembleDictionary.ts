/*
 * Builds the dictionary of one set in one language. The shared rows are joined with those that
 * belong to the chosen set, and each row is then reduced to its text in that language.
 */
import type { Dictionary, DictionarySet } from '../dictionaries';
import { EDITORIAL_TEXTS, PRODUCTION_EDITORIAL_TEXTS } from './editorial';
import { ERROR_TEXTS } from './errors';
import { PLAYER_TEXTS } from './player';
import { PROFILE_TEXTS } from './profiles';
import { SCREEN_TEXTS } from './screens';
import { ABSENT_IN_STAGING, STAGING_ONLY_TEXTS, stagingText } from './staging';
import { type DictionaryLanguage, type TextRow, type TextRows, textOf } from './textRow';
import { VOCABULARY_TEXTS } from './vocabulary';

const SHARED = [VOCABULARY_TEXTS, ERROR_TEXTS, SCREEN_TEXTS, PROFILE_TEXTS, PLAYER_TEXTS, EDITORIAL_TEXTS];

/** Joins the rows of several files. A key that occurs twice is an error, because one of its texts would be lost. */
function joinFamilies(...families: TextRows[]): [string, TextRow][] {
  const rows = new Map<string, TextRow>();
  for (const [key, row] of families.flatMap((family) => Object.entries(family))) {
    if (rows.has(key)) throw new Error(`Two rows for the key "${key}"`);
    rows.set(key, row);
  }
  // A Map keeps insertion order, so the keys follow the order of the families and their rows.
  return [...rows];
}

export function assembleDictionary(set: DictionarySet, language: DictionaryLanguage): Dictionary {
  if (set === 'production') {
    const rows = joinFamilies(...SHARED, PRODUCTION_EDITORIAL_TEXTS);
    return Object.fromEntries(rows.map(([key, row]) => [key, textOf(row, language)]));
  }
  // Absent keys are removed after joining, so a duplicate among them is still an error.
  const rows = joinFamilies(...SHARED, STAGING_ONLY_TEXTS).filter(([key]) => !ABSENT_IN_STAGING.has(key));
  // With `??`, an empty staging text still replaces the shared one; only undefined or null falls
  // back to the row.
  return Object.fromEntries(rows.map(([key, row]) => [key, stagingText(key, language) ?? textOf(row, language)]));
}
