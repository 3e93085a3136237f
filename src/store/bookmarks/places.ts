import type { Bookmark, KeptBookmark } from 'src/services/content/types';

type Places = Readonly<Record<string, KeptBookmark>>;

export const itemIdOf = (bookmark: Bookmark) =>
  bookmark.assetId || bookmark.airingId || bookmark.programCrid || bookmark.series_id || '';

/** Returns the play positions by item id. If the list has two for the same item, the last one counts. */
export const byItemId = <Place extends Bookmark>(bookmarks: readonly Place[] = []): Record<string, Place> =>
  Object.fromEntries(bookmarks.map((bookmark) => [itemIdOf(bookmark), bookmark]));

const watchedAt = ({ lastWatchedTime = 0 }: Bookmark = {}) => lastWatchedTime;

/** Returns the positions that the back end has not saved yet, oldest first. */
export const unsavedPlaces = (places: Places = {}) =>
  Object.values(places)
    .filter(({ unsaved }) => unsaved)
    .sort((one, other) => watchedAt(one) - watchedAt(other));

/**
 * Returns the back end's list plus the positions that it has not saved yet. An unsaved position is left out if the same
 * title was watched later on another device: the back end's position is then the newer one.
 */
export function withUnsaved(listed: readonly Bookmark[], known: Places | undefined): KeptBookmark[] {
  const saved = byItemId(listed);
  const newer = unsavedPlaces(known).filter((place) => watchedAt(saved[itemIdOf(place)]) <= watchedAt(place));
  return [...listed, ...newer];
}
