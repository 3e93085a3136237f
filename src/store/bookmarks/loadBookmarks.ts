import type { Bookmark } from 'src/services/content/types';
import { type BookmarkRequest, getStreamBookmarkRequest } from 'src/services/data-manager/bookmarks';
import { failureFacts } from 'src/services/http/failureFacts';
import { setBookmarks } from 'src/store/bookmarks/actions';
import { selectBookmarks } from 'src/store/bookmarks/selectors';
import { selectBookmarkURL } from 'src/store/config/routeSelectors';
import { store } from 'src/store/core/store';
import { selectActiveProfile } from 'src/store/profiles/selectors';
import { selectAccessToken, selectUserData } from 'src/store/user/selectors';

/** How to ask for the active profile's play positions. Nothing for a guest, who has none. */
export function bookmarkAccess(): BookmarkRequest | undefined {
  const state = store.getState();
  const url = selectBookmarkURL(state);
  const accessToken = selectAccessToken(state);
  return url && accessToken ? { url, accessToken, profileId: selectActiveProfile(state)?.id } : undefined;
}

/** A refreshed token changes nobody's positions: user and profile do. */
function owner() {
  const state = store.getState();
  return `${selectUserData(state)?.userId} ${selectActiveProfile(state)?.id}`;
}

/** Reads the play positions into the store, unless they have become another one's meanwhile. */
export async function readBookmarks(): Promise<void> {
  const access = bookmarkAccess();
  if (!access) return;
  const askedFor = owner();
  const { data } = await getStreamBookmarkRequest(access);
  if (owner() === askedFor) store.dispatch(setBookmarks({ bookmarks: data?.items }));
}

/** The same, but never fails: the known positions stay. */
export async function loadBookmarks(): Promise<void> {
  try {
    await readBookmarks();
  } catch (error) {
    console.warn('useBookmarkDataManager error', failureFacts(error));
  }
}

/** Until the back end's list has the position: who opens an item again at once goes on where it was left. */
export function noteBookmark(bookmark: Bookmark) {
  const known = Object.values(selectBookmarks(store.getState()) ?? {});
  store.dispatch(setBookmarks({ bookmarks: [...known, { ...bookmark, lastWatchedTime: Date.now() }] }));
}
