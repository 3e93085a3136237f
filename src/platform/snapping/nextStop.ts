export interface Push {
  /** Where the row stood, or was heading, when the wheel began to turn. */
  from: number;
  isForward: boolean;
}

/** No row rests quite exactly. */
const NEARLY = 1;

export const isSamePlace = (one: number, other: number) => Math.abs(one - other) <= NEARLY;

/**
 * Where a row at `left` goes on to after a push: at least one item on, however short the push was, and not back from where
 * it has got to. Nothing where there is no further item.
 */
export function nextStop(stops: readonly number[], left: number, { from, isForward }: Push): number | undefined {
  return isForward
    ? stops.find((stop) => stop > from + NEARLY && stop >= left - NEARLY)
    : stops.findLast((stop) => stop < from - NEARLY && stop <= left + NEARLY);
}
