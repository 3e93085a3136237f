import type { StoredBookmark } from 'src/services/content/types';

export interface BookmarksSlice {
  /** The active profile's play positions by item id. Undefined while they are unknown. */
  bookmarks?: Record<string, StoredBookmark>;
  /** The profile that the play positions belong to. */
  profileId?: string;
}
