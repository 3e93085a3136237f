import type { Bookmark, ContentMetadata } from './types';

/**
 * The episode to go on with: the unfinished one watched last, else the one that follows the finished one watched last.
 * Nothing when the series is new to the viewer or watched to its end.
 */
export function getLatestWatchedEpisode(
  series: Pick<ContentMetadata, 'seasons'>,
  bookmarks: Readonly<Record<string, Bookmark | undefined>>,
): ContentMetadata | undefined {
  const episodes = series.seasons?.flatMap((season) => season.episodes) ?? [];
  const watched = episodes.flatMap((episode) => {
    const bookmark = bookmarks[episode.id ?? ''];
    return bookmark ? [{ episode, bookmark }] : [];
  });
  const lastOf = (entries: typeof watched) =>
    [...entries].sort((a, b) => (b.bookmark.lastWatchedTime ?? 0) - (a.bookmark.lastWatchedTime ?? 0))[0]?.episode;

  const unfinished = lastOf(watched.filter(({ bookmark }) => !bookmark.finished));
  if (unfinished) return unfinished;
  const finished = lastOf(watched);
  if (!finished) return undefined;
  const inOrder = [...episodes].sort(
    (a, b) => (a.season_no ?? 0) - (b.season_no ?? 0) || (a.episode_no ?? 0) - (b.episode_no ?? 0),
  );
  return inOrder[inOrder.indexOf(finished) + 1];
}
