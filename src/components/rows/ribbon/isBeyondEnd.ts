interface Shrinking {
  before: number;
  now: number;
  firstVisible: number;
  onScreen: number;
}

/** Whether a row that has lost tiles is scrolled past its new end, or so close to it that it would look cut off. */
export const isBeyondEnd = ({ before, now, firstVisible, onScreen }: Shrinking) =>
  now < before && firstVisible >= before - onScreen - 1;
