import type { KeptBookmark } from 'src/services/content/types';

export const SET_BOOKMARKS = 'bookmarks::SET_BOOKMARK' as const;

export const setBookmarks = (payload: { bookmarks?: KeptBookmark[] }) => ({ type: SET_BOOKMARKS, payload });
