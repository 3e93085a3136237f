import { allEpisodes, hasSameNumbers, latestNews } from './seasons';
import type { Bookmark, ContentMetadata, SeriesSeason } from './types';

/**
 * The episode with which a viewer continues a series. This is the unfinished episode that was watched most recently, if it
 * is still available. If all watched episodes are finished, it is the next one after the most recently watched one that can
 * be watched already, or else the next one that is announced. Undefined if nothing was watched, or if no episode follows.
 * Of news, it is always the latest broadcast.
 */
export function latestWatchedEpisode(
  seasons: readonly SeriesSeason[] | undefined,
  bookmarks: Readonly<Record<string, Bookmark | undefined>> | undefined,
  isWatchable: (episode: ContentMetadata) => boolean,
): ContentMetadata | undefined {
  const episodes = allEpisodes(seasons);
  const news = latestNews(episodes.filter(isWatchable));
  if (news) return news;
  const bookmarkOf = ({ id }: ContentMetadata) => (id ? bookmarks?.[id] : undefined);
  const lastWatched = (isFinished: boolean) =>
    episodes
      .filter((episode) => bookmarkOf(episode) && !!bookmarkOf(episode)?.finished === isFinished)
      .reduce<ContentMetadata | undefined>((latest, episode) => {
        const isLater = !latest || watchedAt(bookmarkOf(episode)) > watchedAt(bookmarkOf(latest));
        return isLater ? episode : latest;
      }, undefined);

  const unfinished = lastWatched(false);
  if (unfinished && isWatchable(unfinished)) return unfinished;
  const finished = lastWatched(true);
  if (!finished) return undefined;
  const inOrder = [...episodes].sort(
    (one, other) =>
      (one.season_no ?? 0) - (other.season_no ?? 0) ||
      (one.episode_no ?? 0) - (other.episode_no ?? 0) ||
      (one.air_time_start ?? 0) - (other.air_time_start ?? 0),
  );
  // The list can contain the finished episode again: as a repeat, or both on demand and as a broadcast.
  const isRepeat = (episode: ContentMetadata) => !!episode.episode_no && hasSameNumbers(episode, finished);
  const following = inOrder.slice(inOrder.indexOf(finished) + 1).filter((episode) => !isRepeat(episode));
  return following.find(isWatchable) ?? following[0];
}

const watchedAt = (bookmark: Bookmark | undefined) => bookmark?.lastWatchedTime ?? 0;
