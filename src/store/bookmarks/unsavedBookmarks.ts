import type { Bookmark, StoredBookmark } from 'src/services/content/types';

type StoredBookmarks = Readonly<Record<string, StoredBookmark>>;

export const itemIdOf = (bookmark: Bookmark) =>
  bookmark.assetId || bookmark.airingId || bookmark.programCrid || bookmark.series_id || '';

/** Returns the bookmarks by item id. If the list has two for the same item, the last one counts. */
export const byItemId = <Item extends Bookmark>(bookmarks: readonly Item[] = []): Record<string, Item> =>
  Object.fromEntries(bookmarks.map((bookmark) => [itemIdOf(bookmark), bookmark]));

const watchedAt = ({ lastWatchedTime = 0 }: Bookmark = {}) => lastWatchedTime;

/** Returns the bookmarks that the back end has not saved yet, oldest first. */
export const unsavedBookmarks = (bookmarks: StoredBookmarks = {}) =>
  Object.values(bookmarks)
    .filter(({ unsaved }) => unsaved)
    .sort((one, other) => watchedAt(one) - watchedAt(other));

/** The ids of the items that belong to the same film or series as the bookmark. */
const idsOfTitle = (bookmark: StoredBookmark) => bookmark.episodes ?? [itemIdOf(bookmark)];

/** Whether the back end has a bookmark in the film or series to which the given bookmark belongs. */
export const isTitleListed = (bookmark: StoredBookmark, known: StoredBookmarks) =>
  idsOfTitle(bookmark).some((id) => known[id] && (!known[id].unsaved || known[id].wasListed));

/**
 * Returns the back end's list plus the bookmarks that it has not saved yet. The back end takes the time at which a
 * bookmark arrives as the time of watching. So an unsaved bookmark is left out if the viewer has since watched on, or
 * removed the title, on another device.
 */
export function withUnsaved(listed: readonly Bookmark[], known: StoredBookmarks | undefined): StoredBookmark[] {
  const saved = byItemId(listed);
  return [...listed, ...unsavedBookmarks(known).filter((bookmark) => !isOvertaken(bookmark, saved))];
}

function isOvertaken(bookmark: StoredBookmark, saved: StoredBookmarks): boolean {
  const wasRemoved = bookmark.wasListed && !isTitleListed(bookmark, saved);
  if (wasRemoved) return true;
  const own = itemIdOf(bookmark);
  // If the back end has the episode as unfinished, its new position is sent even if another episode was watched later.
  // Otherwise, the episode would stay unfinished, and the series would always continue with it.
  const rivals = saved[own] && !saved[own].finished ? [own] : idsOfTitle(bookmark);
  return rivals.some((id) => watchedAt(saved[id]) > watchedAt(bookmark));
}
