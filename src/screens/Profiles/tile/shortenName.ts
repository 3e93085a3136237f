/**
 * Shortens a name to `length` characters, after a whole word if possible. Without a length, it returns the whole name.
 */
export function shortenName(name = '', length = 0): string {
  const characters = [...name];
  if (!length || characters.length <= length) return name;
  const shown = characters.slice(0, length);
  const lastSpace = shown.lastIndexOf(' ');
  return `${(lastSpace > 0 ? shown.slice(0, lastSpace) : shown).join('').trimEnd()}…`;
}
