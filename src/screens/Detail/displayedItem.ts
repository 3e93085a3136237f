/** The details page of a series shows one of its episodes, as soon as there is one. These functions decide which. */
import { isWatchable } from 'src/components/playback/isWatchable';
import { findEpisode, findEpisodeById, hasSameNumbers, inEpisodeOrder } from 'src/services/content/seasons';
import { isEpisode, isSeries } from 'src/services/content/typeGuards';
import type { ContentMetadata, SeriesSeason } from 'src/services/content/types';

/** What is known about the item with which the page was opened, or which it has shown before. */
export type OpensOn = Pick<ContentMetadata, 'id' | 'type' | 'season_no' | 'episode_no'>;

/**
 * Returns the item that the page shows first. `details` are the details of the item with which the page was opened, or
 * of its series. `latestWatched` is the episode with which the viewer continues the series.
 */
export function chooseDisplayedItem(
  opensOn: OpensOn,
  details: ContentMetadata,
  latestWatched: ContentMetadata | undefined,
  nowMs: number,
): ContentMetadata {
  const { seasons, title } = details;
  // The tile of a series may have the id of one of its broadcasts, but stands for the whole series.
  const isWholeSeries = isSeries(opensOn);
  const pressed = isWholeSeries ? undefined : findEpisodeById(seasons, opensOn.id);
  // In the tile of a series, `season_no` is the number of its seasons. It doesn't tell which season to open.
  const episode = pressed ?? findEpisode(seasons, opensOn);
  if (episode) return { ...episode };
  // If the series doesn't list the pressed episode, `details` are those of the episode itself.
  if (!isWholeSeries && isEpisode(details)) return { ...details };
  const next = latestWatched ?? firstEpisode(seasons, nowMs);
  return next ? { ...next, title } : { ...details };
}

/** The first episode that can be watched, or simply the first one if none can. */
function firstEpisode(seasons: readonly SeriesSeason[] = [], nowMs: number): ContentMetadata | undefined {
  const ascending = [...seasons].sort((one, other) => (one.seasonNumber ?? 0) - (other.seasonNumber ?? 0));
  const episodes = ascending.flatMap((season) => inEpisodeOrder(season.episodes));
  return episodes.find((episode) => isWatchable(episode, nowMs)) ?? episodes[0];
}

/** Whether the page shows a series that is announced, but has nothing to watch yet. */
export const isStillEmpty = (displayed: ContentMetadata): boolean =>
  isSeries(displayed) && !displayed.playback_urls?.[0]?.url;

/**
 * Returns the episode to show when the player has moved on to another episode of the same series, and otherwise
 * undefined.
 */
export function episodeOfPlayer(
  played: ContentMetadata | undefined,
  displayed: ContentMetadata | undefined,
  seasons: readonly SeriesSeason[] | undefined,
): ContentMetadata | undefined {
  if (!played?.series_id || played.series_id !== displayed?.series_id || played.id === displayed.id) return undefined;
  const episode =
    findEpisodeById(seasons, played.id) ??
    (hasSameNumbers(played, displayed) ? undefined : findEpisode(seasons, played));
  return episode && { ...episode, title: played.title };
}
