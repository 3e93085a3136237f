import type { StoredBookmark } from 'src/services/content/types';
import type { Profile } from 'src/services/profiles/profileTypes';
import { change, injectReducer } from '../core/injectReducer';
import { REMOVE_ACTIVE_PROFILE, SET_ACTIVE_PROFILE, UPDATE_PROFILE } from '../profiles/actions';
import { LOGOUT_SUCCESS } from '../user/actions';
import { SET_BOOKMARKS } from './actions';
import type { BookmarksSlice } from './types';
import { byItemId } from './unsavedBookmarks';

const initialState: BookmarksSlice = { bookmarks: undefined, profileId: undefined };

const ofProfile = (profile: Profile | undefined, slice: BookmarksSlice): BookmarksSlice =>
  profile?.id === slice.profileId ? slice : { ...initialState, profileId: profile?.id };

export const bookmarksReducer = injectReducer<BookmarksSlice>(initialState, {
  [SET_BOOKMARKS]: change(({ bookmarks }: { bookmarks?: StoredBookmark[] }) => ({
    bookmarks: byItemId(bookmarks ?? undefined),
  })),
  [SET_ACTIVE_PROFILE]: (slice, { payload }) => ofProfile(payload.profile, slice),
  [UPDATE_PROFILE]: (slice, { payload }) => ofProfile(payload.profile, slice),
  [REMOVE_ACTIVE_PROFILE]: (slice) => ofProfile(undefined, slice),
  [LOGOUT_SUCCESS]: () => initialState,
});
