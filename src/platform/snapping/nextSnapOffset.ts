export interface Push {
  /** Where the row was, or where it was scrolling to, when the wheel began to turn. */
  from: number;
  isForward: boolean;
}

/** A row may stop up to one pixel away from an item. */
const NEARLY = 1;

export const isSameOffset = (one: number, other: number) => Math.abs(one - other) <= NEARLY;

/**
 * Returns the position to which a row scrolls when the wheel has stopped. `left` is the row's current position. The row
 * moves on by at least one item, however little the wheel was turned, and never back. Returns undefined if there is no
 * further item.
 */
export function nextSnapOffset(
  offsets: readonly number[],
  left: number,
  { from, isForward }: Push,
): number | undefined {
  return isForward
    ? offsets.find((offset) => offset > from + NEARLY && offset >= left - NEARLY)
    : offsets.findLast((offset) => offset < from - NEARLY && offset <= left + NEARLY);
}
