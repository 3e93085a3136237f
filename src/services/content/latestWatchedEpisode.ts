import { allEpisodes } from './seasons';
import type { Bookmark, ContentMetadata, SeriesSeason } from './types';

/**
 * The episode with which a viewer continues a series. This is the unfinished episode that was watched most recently. If
 * all watched episodes are finished, it is the one that follows the most recently watched one. Undefined if nothing was
 * watched, or if no episode follows.
 */
export function latestWatchedEpisode(
  seasons: readonly SeriesSeason[] | undefined,
  bookmarks: Readonly<Record<string, Bookmark | undefined>> | undefined,
): ContentMetadata | undefined {
  const episodes = allEpisodes(seasons);
  const bookmarkOf = ({ id }: ContentMetadata) => (id ? bookmarks?.[id] : undefined);
  const lastWatched = (isFinished: boolean) =>
    episodes
      .filter((episode) => bookmarkOf(episode) && !!bookmarkOf(episode)?.finished === isFinished)
      .reduce<ContentMetadata | undefined>((latest, episode) => {
        const isLater = !latest || watchedAt(bookmarkOf(episode)) > watchedAt(bookmarkOf(latest));
        return isLater ? episode : latest;
      }, undefined);

  const unfinished = lastWatched(false);
  if (unfinished) return unfinished;
  const finished = lastWatched(true);
  const inOrder = [...episodes].sort(
    (one, other) => (one.season_no ?? 0) - (other.season_no ?? 0) || (one.episode_no ?? 0) - (other.episode_no ?? 0),
  );
  return finished && inOrder[inOrder.indexOf(finished) + 1];
}

const watchedAt = (bookmark: Bookmark | undefined) => bookmark?.lastWatchedTime ?? 0;
