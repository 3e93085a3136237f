interface TeaserSpace {
  charsPerLine: number;
  numberOfLines: number;
}

const SEPARATOR = '...   ';
/**
 * How many average characters are as wide as the separator. It has six characters, but full stops and spaces are
 * narrow.
 */
const SEPARATOR_WIDTH = 4;

/**
 * Returns the beginning of a description that is too long for its place. It leaves room for `label`, which the caller
 * appends. Returns undefined if the whole description fits.
 */
export function truncateDescription(
  description: string,
  label: string,
  { charsPerLine, numberOfLines }: TeaserSpace,
): string | undefined {
  const budget = charsPerLine * numberOfLines;
  if (description.length <= budget) return undefined;
  return description.slice(0, Math.max(0, budget - label.length - SEPARATOR_WIDTH)) + SEPARATOR;
}
