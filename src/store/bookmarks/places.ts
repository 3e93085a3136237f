import type { Bookmark, KeptBookmark } from 'src/services/content/types';

type Places = Readonly<Record<string, KeptBookmark>>;

export const itemIdOf = (bookmark: Bookmark) =>
  bookmark.assetId || bookmark.airingId || bookmark.programCrid || bookmark.series_id || '';

/** Of two positions in one title the later one of the list counts. */
export const byItemId = <Place extends Bookmark>(bookmarks: readonly Place[] = []): Record<string, Place> =>
  Object.fromEntries(bookmarks.map((bookmark) => [itemIdOf(bookmark), bookmark]));

const watchedAt = ({ lastWatchedTime = 0 }: Bookmark = {}) => lastWatchedTime;

/** What the back end has yet to be told, the oldest first. */
export const unsavedPlaces = (places: Places = {}) =>
  Object.values(places)
    .filter(({ unsaved }) => unsaved)
    .sort((one, other) => watchedAt(one) - watchedAt(other));

/** The back end's list with what it has yet to be told, but for titles that were watched on another device since. */
export function withUnsaved(listed: readonly Bookmark[], known: Places | undefined): KeptBookmark[] {
  const saved = byItemId(listed);
  const newer = unsavedPlaces(known).filter((place) => watchedAt(saved[itemIdOf(place)]) <= watchedAt(place));
  return [...listed, ...newer];
}
