import type { DictionaryLanguage, TextRows } from './textRow';

export const ABSENT_IN_STAGING: ReadonlySet<string> = new Set([]);
export const STAGING_CHANGES: Readonly<Record<string, Partial<Record<DictionaryLanguage, string>>>> = {};
export const STAGING_ONLY_TEXTS: TextRows = {};
