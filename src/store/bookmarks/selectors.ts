import type { StoreState } from '../state';

export const selectBookmarks = (state: StoreState) => state.bookmarks.bookmarks;
