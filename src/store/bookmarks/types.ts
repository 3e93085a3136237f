import type { Bookmark } from 'src/services/content/types';

export interface BookmarksSlice {
  /** The saved play positions by item id; nothing before the first load. */
  bookmarks?: Record<string, Bookmark>;
}
