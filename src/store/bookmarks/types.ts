import type { StoredBookmark } from 'src/services/content/types';

export interface BookmarksSlice {
  /** The active profile's bookmarks by item id. Undefined while they are unknown. */
  bookmarks?: Record<string, StoredBookmark>;
  /** The profile that the bookmarks belong to. */
  profileId?: string;
}
