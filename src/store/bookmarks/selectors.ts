import type { StoreState } from '../state';

export const selectBookmarks = (state: StoreState) => state.bookmarks.bookmarks;

/** False as long as the bookmarks are not known. */
export const selectIfNothingWatched = (state: StoreState) => {
  const bookmarks = selectBookmarks(state);
  return !!bookmarks && Object.keys(bookmarks).length === 0;
};
