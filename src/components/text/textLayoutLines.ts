/** How many characters a laid-out text has in all and in its first lines: tells where to cut a title that is too long. */
export function formattedTextLayoutLines(lines: readonly { text: string }[], count = 2) {
  const lengthOf = (some: typeof lines) => some.reduce((length, { text }) => length + text.trimEnd().length, 0);
  return { linesLength: lengthOf(lines), showLines: lengthOf(lines.slice(0, count)) };
}
