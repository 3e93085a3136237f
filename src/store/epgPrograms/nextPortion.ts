/** A day of up to this many channels is loaded with a single request. */
const MAX_CHANNELS_AT_ONCE = 50;
const DEFAULT_PORTION = 15;

/**
 * Returns how many channels one request for a day contains. A whole day of hundreds of channels takes so long that the
 * request may never end in time. `chunkSize` is the operator's setting.
 */
export const portionSize = (channelCount: number, chunkSize?: number) =>
  channelCount <= MAX_CHANNELS_AT_ONCE ? channelCount : chunkSize || DEFAULT_PORTION;

/**
 * Chooses the rows to load next from those that are `missing`, in ascending order: first the visible ones, then those
 * below them, and finally those above.
 */
export function nextPortion(missing: readonly number[], firstVisibleRow: number, size: number): number[] {
  const visible = missing.findIndex((row) => row >= firstVisibleRow);
  const last = Math.max(missing.length - size, 0);
  const first = visible < 0 ? last : Math.min(visible, last);
  return missing.slice(first, first + size);
}
