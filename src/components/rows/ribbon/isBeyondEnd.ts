interface Shrinking {
  before: number;
  now: number;
  firstVisible: number;
  onScreen: number;
}

/** Whether a row that has lost tiles stands beyond its new end, or so near that it would look torn off. */
export const isBeyondEnd = ({ before, now, firstVisible, onScreen }: Shrinking) =>
  now < before && firstVisible >= before - onScreen - 1;
