/**
 * Counts the characters of a laid-out text and of its first lines, to find out where a long title must be cut. Nothing
 * calls this function at present.
 */
export function formattedTextLayoutLines(lines: readonly { text: string }[], count = 2) {
  const lengthOf = (some: typeof lines) => some.reduce((length, { text }) => length + text.trimEnd().length, 0);
  return { linesLength: lengthOf(lines), showLines: lengthOf(lines.slice(0, count)) };
}
