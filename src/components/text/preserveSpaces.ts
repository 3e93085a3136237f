/** Keeps the double spaces of a text that must stay on one line. Browsers would show them as single spaces. */
export const preserveSpaces = (text: string) => text.replaceAll('  ', '\u00a0\u00a0');
