import type { StoredBookmark } from 'src/services/content/types';

export const SET_BOOKMARKS = 'bookmarks::SET_BOOKMARK' as const;

export const setBookmarks = (payload: { bookmarks?: StoredBookmark[] }) => ({ type: SET_BOOKMARKS, payload });
