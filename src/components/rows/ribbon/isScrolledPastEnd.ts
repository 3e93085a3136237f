interface Shrinking {
  before: number;
  now: number;
  firstVisible: number;
  onScreen: number;
}

/**
 * Whether a row has lost tiles while it was scrolled to its end, or almost to its end. It may then be scrolled past its
 * new end.
 */
export const isScrolledPastEnd = ({ before, now, firstVisible, onScreen }: Shrinking) =>
  now < before && firstVisible >= before - onScreen - 1;
