import { type Font, readFont } from './font';

export const escapeMarkup = (text: string) => text.replace(/[&<>"']/g, (character) => `&#${character.codePointAt(0)};`);

const openSans = (style: string) =>
  readFont(require.resolve(`@expo-google-fonts/open-sans/${style}/OpenSans_${style}.ttf`));

/**
 * The client's own font. Its letters are drawn as shapes, because fonts of the page are not available inside of
 * pictures.
 */
export const fonts = {
  regular: openSans('400Regular'),
  semiBold: openSans('600SemiBold'),
  bold: openSans('700Bold'),
  extraBold: openSans('800ExtraBold'),
};

/** Splits a text into lines. `maxWidth` is their maximum width, as a multiple of the font size. */
export function wrap(text: string, maxWidth: number, font: Font): string[] {
  const lines: string[] = [];
  for (const word of text.split(' ')) {
    const last = lines.at(-1);
    if (last !== undefined && font.width(`${last} ${word}`) <= maxWidth) {
      lines[lines.length - 1] = `${last} ${word}`;
    } else {
      lines.push(word);
    }
  }
  return lines;
}
