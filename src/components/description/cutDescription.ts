interface TeaserSpace {
  charsPerLine: number;
  numberOfLines: number;
}

const SEPARATOR = '...   ';
/** Fewer than the separator's six signs: full stops and blanks are narrow. */
const SEPARATOR_WIDTH = 4;

/** The beginning of a description that is too long for its place, with room for the label; nothing when it fits. */
export function cutDescription(
  description: string,
  label: string,
  { charsPerLine, numberOfLines }: TeaserSpace,
): string | undefined {
  const budget = charsPerLine * numberOfLines;
  if (description.length <= budget) return undefined;
  return description.slice(0, Math.max(0, budget - label.length - SEPARATOR_WIDTH)) + SEPARATOR;
}
