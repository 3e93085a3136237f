import { useEffect } from 'react';
import { onForeground } from 'src/platform/appState/onForeground';
import { loadBookmarks } from 'src/store/bookmarks/loadBookmarks';

/**
 * Loads the bookmarks again each time the user returns to the client, because the user may have watched on another
 * device in the meantime.
 */
export function useRefetchBookmarksOnForeground() {
  useEffect(() => onForeground(() => void loadBookmarks()), []);
}
