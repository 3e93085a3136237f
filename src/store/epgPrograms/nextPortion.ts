/** A day of up to this many channels is loaded with a single request. Days of more channels would take too long. */
const MAX_CHANNELS_AT_ONCE = 50;
const DEFAULT_CHUNK = 15;

/**
 * Chooses the rows to load next from those that are `missing`, in ascending order: first the visible ones, then those
 * below them, and finally those above. The visible rows come in a small portion, because the viewer waits for them.
 * `chunkSize` is the operator's setting for its size.
 */
export function nextPortion(
  missing: readonly number[],
  firstVisibleRow: number,
  chunkSize: number = DEFAULT_CHUNK,
): number[] {
  const isUrgent = missing.length > MAX_CHANNELS_AT_ONCE && missing.includes(firstVisibleRow);
  const size = (isUrgent && chunkSize) || MAX_CHANNELS_AT_ONCE;
  const visible = missing.findIndex((row) => row >= firstVisibleRow);
  const last = Math.max(missing.length - size, 0);
  const first = visible < 0 ? last : Math.min(visible, last);
  return missing.slice(first, first + size);
}
