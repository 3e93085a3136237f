import { warn } from 'src/platform/logger';
import { getStreamBookmarkRequest } from 'src/services/data-manager/get-set-bookmark-data/getSetBookmarkData';
import { setBookmarks } from 'src/store/bookmarks/actions';
import { selectBookmarkURL } from 'src/store/config/routeSelectors';
import { store } from 'src/store/core/store';
import { selectActiveProfile } from 'src/store/profiles/selectors';
import { selectAccessToken } from 'src/store/user/selectors';

/** Reads the active profile's play positions into the store. Never fails: the known ones stay. */
export async function loadBookmarks(): Promise<void> {
  const url = selectBookmarkURL(store.getState());
  const accessToken = selectAccessToken(store.getState());
  if (!url || !accessToken) return;
  try {
    const profileId = selectActiveProfile(store.getState())?.id;
    const { data } = await getStreamBookmarkRequest({ accessToken, url, profileId });
    store.dispatch(setBookmarks({ bookmarks: data?.items }));
  } catch (error) {
    warn('loadBookmarks', error);
  }
}
