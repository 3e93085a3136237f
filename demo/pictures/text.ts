import { type Font, readFont } from './font';

export const escapeMarkup = (text: string) => text.replace(/[&<>"']/g, (character) => `&#${character.codePointAt(0)};`);

const openSans = (style: string) =>
  readFont(require.resolve(`@expo-google-fonts/open-sans/${style}/OpenSans_${style}.ttf`));

/** The client's own font, drawn: a picture is shown where no font of the page reaches it. */
export const fonts = {
  regular: openSans('400Regular'),
  semiBold: openSans('600SemiBold'),
  bold: openSans('700Bold'),
  extraBold: openSans('800ExtraBold'),
};

/** `widest` is in font sizes. */
export function wrap(text: string, widest: number, font: Font): string[] {
  const lines: string[] = [];
  for (const word of text.split(' ')) {
    const last = lines.at(-1);
    if (last !== undefined && font.width(`${last} ${word}`) <= widest) {
      lines[lines.length - 1] = `${last} ${word}`;
    } else {
      lines.push(word);
    }
  }
  return lines;
}
