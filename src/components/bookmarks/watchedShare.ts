import type { Bookmark } from 'src/services/content/types';

interface ItemLength {
  /** In minutes, for on-demand items. */
  duration?: number;
  /** In seconds since the epoch, for programmes. */
  airStart?: number;
  airEnd?: number;
}

/**
 * The position in seconds and the watched share from 0 to 1, in steps of 0.01. `isFinished` is always false: a finished
 * item has no progress, and `useFullyWatchedBookmark` tells which items are finished.
 */
export type BookmarkProgress = readonly [position: number, share: number, isFinished: boolean];

const NO_PROGRESS: BookmarkProgress = [0, 0, false];

/**
 * Returns no progress for a finished item: it begins again from the start, and is marked as watched instead of partly
 * watched.
 */
export function watchedShare(
  bookmark: Bookmark | undefined,
  { duration, airStart = 0, airEnd = 0 }: ItemLength,
): BookmarkProgress {
  const lengthSeconds = duration ? duration * 60 : airEnd - airStart;
  if (!bookmark?.currentPosition || !lengthSeconds || bookmark.finished) return NO_PROGRESS;
  // Multiply first: if the division came first, its rounding error would lose a percent at some positions.
  const percent = Math.floor((bookmark.currentPosition * 100) / lengthSeconds);
  return [bookmark.currentPosition, Math.min(Math.max(percent, 0), 100) / 100, false];
}
