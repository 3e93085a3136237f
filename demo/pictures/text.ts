export const escapeMarkup = (text: string) => text.replace(/[&<>"']/g, (character) => `&#${character.codePointAt(0)};`);

const narrow = /[iljtfrI.,:;'’!| ]/;
const wide = /[mwMWÆØ&–]/;

/** About how wide a bold text is, in its own font size; a drawing cannot measure. */
export const textWidth = (text: string) =>
  [...text].reduce((sum, character) => {
    if (narrow.test(character)) return sum + 0.33;
    return sum + (wide.test(character) ? 0.88 : character === character.toUpperCase() ? 0.7 : 0.57);
  }, 0);

export function wrap(text: string, widest: number): string[] {
  const lines: string[] = [];
  for (const word of text.split(' ')) {
    const last = lines.at(-1);
    if (last !== undefined && textWidth(`${last} ${word}`) <= widest) {
      lines[lines.length - 1] = `${last} ${word}`;
    } else {
      lines.push(word);
    }
  }
  return lines;
}
