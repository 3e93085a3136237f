import { useEffect } from 'react';
import { onReturn } from 'src/platform/appState/onReturn';
import { loadBookmarks } from 'src/store/bookmarks/loadBookmarks';

/** Whoever comes back to the client may have watched on another device, and wants to go on from there. */
export function useReadBookmarksOnReturn() {
  useEffect(() => onReturn(() => void loadBookmarks()), []);
}
