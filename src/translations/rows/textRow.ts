export const DICTIONARY_LANGUAGES = ['en', 'no', 'sv', 'da', 'fi'] as const;
export type DictionaryLanguage = (typeof DICTIONARY_LANGUAGES)[number];

/**
 * The texts of a key, in the order of DICTIONARY_LANGUAGES. If all languages have the same text (a name, a number), it
 * is a single text.
 */
export type TextRow = string | readonly [en: string, no: string, sv: string, da: string, fi: string];
export type TextRows = Readonly<Record<string, TextRow>>;

export function textOf(row: TextRow, language: DictionaryLanguage): string {
  return typeof row === 'string' ? row : row[DICTIONARY_LANGUAGES.indexOf(language)]!;
}
