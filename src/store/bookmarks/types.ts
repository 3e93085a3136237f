import type { KeptBookmark } from 'src/services/content/types';

export interface BookmarksSlice {
  /** The active profile's play positions by item id; nothing while they are unknown. */
  bookmarks?: Record<string, KeptBookmark>;
  /** Whose they are. */
  profileId?: string;
}
