import type { Bookmark } from 'src/services/content/types';

interface ItemLength {
  /** Minutes; on-demand items. */
  duration?: number;
  /** Seconds since the epoch; programmes. */
  airStart?: number;
  airEnd?: number;
}

/** Position in seconds, watched share from 0 to 1 in whole hundredths, and whether it was watched to the end. */
export type BookmarkProgress = readonly [position: number, share: number, isFinished: boolean];

const NO_PROGRESS: BookmarkProgress = [0, 0, false];

/** Nothing for a finished item: it begins anew, and is marked as watched instead of partly watched. */
export function watchedShare(
  bookmark: Bookmark | undefined,
  { duration, airStart = 0, airEnd = 0 }: ItemLength,
): BookmarkProgress {
  const lengthSeconds = duration ? duration * 60 : airEnd - airStart;
  if (!bookmark?.currentPosition || !lengthSeconds || bookmark.finished) return NO_PROGRESS;
  // Multiplied first: the other way round, rounding errors lose a percent at some positions.
  const percent = Math.floor((bookmark.currentPosition * 100) / lengthSeconds);
  return [bookmark.currentPosition, Math.min(Math.max(percent, 0), 100) / 100, false];
}
