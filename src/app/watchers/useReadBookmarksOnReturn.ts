import { useEffect } from 'react';
import { appState } from 'src/platform/appState';
import { loadBookmarks } from 'src/store/bookmarks/loadBookmarks';

/** Whoever comes back to the client may have watched on another device, and wants to go on from there. */
export function useReadBookmarksOnReturn() {
  useEffect(() => appState.subscribe((state) => void (state === 'active' && loadBookmarks())), []);
}
