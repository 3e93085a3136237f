import { useMemo } from 'react';
import { useSelector } from 'react-redux';
import { selectBookmarks } from 'src/store/bookmarks/selectors';
import type { StoreState } from 'src/store/state';
import { type BookmarkProgress, watchProgress } from './watchProgress';

const selectBookmark = (id: string | undefined) => (state: StoreState) =>
  id ? selectBookmarks(state)?.[id] : undefined;

/**
 * Returns how far the active profile has watched an item. For an on-demand item, pass `duration` in minutes. For a
 * programme, pass the air times in seconds since the epoch.
 */
export function useBookmark(id?: string, duration?: number, airStart = 0, airEnd = 0): BookmarkProgress {
  const bookmark = useSelector(selectBookmark(id));
  return useMemo(() => watchProgress(bookmark, { duration, airStart, airEnd }), [bookmark, duration, airStart, airEnd]);
}

/** Whether an item has been watched to the end. */
export const useFullyWatchedBookmark = (id?: string): boolean => !!useSelector(selectBookmark(id))?.finished;
