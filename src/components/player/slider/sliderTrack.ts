/** Lengths are in points; positions count from the track's left end. */
interface SliderTrack {
  min: number;
  max: number;
  step: number;
  width: number;
  /**
   * The user can seek only in the middle part of the track. These are the lengths of the parts to the left and right of
   * it.
   */
  leftInset: number;
  rightInset: number;
}

export function clampToBand(position: number, { width, leftInset, rightInset }: SliderTrack): number {
  'worklet';
  return Math.max(leftInset, Math.min(width - rightInset, position));
}

export function positionOfValue(value: number, track: SliderTrack): number {
  'worklet';
  const { min, max, width, leftInset, rightInset } = track;
  if (!(max > min)) return leftInset;
  return clampToBand(leftInset + ((value - min) / (max - min)) * (width - leftInset - rightInset), track);
}

/**
 * Returns the value at a position, rounded to whole steps from `min`. At the right end, the value is exactly `max`,
 * even if that is no whole step, because a film only ends at its exact duration.
 */
export function valueAtPosition(position: number, track: SliderTrack): number {
  'worklet';
  const { min, max, step, width, leftInset, rightInset } = track;
  const band = width - leftInset - rightInset;
  if (!(max > min) || band <= 0) return min;
  const share = (clampToBand(position, track) - leftInset) / band;
  if (share >= 1) return max;
  return Math.min(max, min + Math.round((share * (max - min)) / step) * step);
}
