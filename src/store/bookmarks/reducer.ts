import type { Bookmark } from 'src/services/content/types';
import { change, injectReducer } from '../core/injectReducer';
import { LOGOUT_SUCCESS } from '../user/actions';
import { SET_BOOKMARKS } from './actions';
import type { BookmarksSlice } from './types';

const initialState: BookmarksSlice = { bookmarks: undefined };

const itemId = (bookmark: Bookmark) =>
  bookmark.assetId || bookmark.airingId || bookmark.programCrid || bookmark.series_id;

const byItemId = (bookmarks: Bookmark[] = []): Record<string, Bookmark> =>
  Object.fromEntries(bookmarks.map((bookmark) => [itemId(bookmark), bookmark]));

export const bookmarksReducer = injectReducer<BookmarksSlice>(initialState, {
  [SET_BOOKMARKS]: change(({ bookmarks }) => ({ bookmarks: byItemId(bookmarks ?? undefined) })),
  [LOGOUT_SUCCESS]: () => initialState,
});
