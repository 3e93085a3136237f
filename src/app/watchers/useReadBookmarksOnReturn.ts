import { useEffect } from 'react';
import { onReturn } from 'src/platform/appState/onReturn';
import { loadBookmarks } from 'src/store/bookmarks/loadBookmarks';

/**
 * Loads the play positions each time the user returns to the client, because the user may have watched on another
 * device in the meantime.
 */
export function useReadBookmarksOnReturn() {
  useEffect(() => onReturn(() => void loadBookmarks()), []);
}
