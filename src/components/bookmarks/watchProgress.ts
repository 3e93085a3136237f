import type { Bookmark } from 'src/services/content/types';

interface ItemLength {
  /** In minutes, for on-demand items. */
  duration?: number;
  /** In seconds since the epoch, for programmes. */
  airStart?: number;
  airEnd?: number;
}

/**
 * How far an item has been watched: the position in seconds, and the progress from 0 to 1 in steps of 0.01. Don't rely
 * on `isFinished`, which is always false: `useFullyWatchedBookmark` tells whether an item has been watched to the end.
 */
export type BookmarkProgress = readonly [position: number, progress: number, isFinished: boolean];

const NO_PROGRESS: BookmarkProgress = [0, 0, false];

/**
 * Returns how far an item has been watched. Position and progress are 0 for an item that has been watched to the end,
 * because it will be played from the start again.
 */
export function watchProgress(
  bookmark: Bookmark | undefined,
  { duration, airStart = 0, airEnd = 0 }: ItemLength,
): BookmarkProgress {
  const lengthSeconds = duration ? duration * 60 : airEnd - airStart;
  if (!bookmark?.currentPosition || !lengthSeconds || bookmark.finished) return NO_PROGRESS;
  // Multiply before dividing, because of rounding errors: 29 / 100 * 100 is 28.999…, which would count as 28 percent.
  const percent = Math.floor((bookmark.currentPosition * 100) / lengthSeconds);
  return [bookmark.currentPosition, Math.min(Math.max(percent, 0), 100) / 100, false];
}
