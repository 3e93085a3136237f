/** Browsers draw several blanks as one in a text that must stay on its line. */
export const withGaps = (text: string) => text.replaceAll('  ', '\u00a0\u00a0');
