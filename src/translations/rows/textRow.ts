export const DICTIONARY_LANGUAGES = ['en', 'no', 'sv', 'da', 'fi'] as const;
export type DictionaryLanguage = (typeof DICTIONARY_LANGUAGES)[number];

/** One key's texts in the order of DICTIONARY_LANGUAGES; a single text (a name, a number) serves all five. */
export type TextRow = string | readonly [en: string, no: string, sv: string, da: string, fi: string];
export type TextRows = Readonly<Record<string, TextRow>>;

export function textOf(row: TextRow, language: DictionaryLanguage): string {
  return typeof row === 'string' ? row : row[DICTIONARY_LANGUAGES.indexOf(language)]!;
}
