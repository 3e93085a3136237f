/** The details page of a series shows one of its episodes, as soon as there is one. These functions decide which. */
import { findEpisode, hasSameNumbers, inEpisodeOrder } from 'src/services/content/seasons';
import { isSeries } from 'src/services/content/typeGuards';
import type { ContentMetadata, SeriesSeason } from 'src/services/content/types';

/**
 * Returns the item that the page shows first. `details` are the details of the item with which the page was opened, or
 * of its series. `latestWatched` is the episode that the viewer watched last.
 */
export function chooseDisplayedItem(
  routeItem: Pick<ContentMetadata, 'season_no' | 'episode_no'>,
  details: ContentMetadata,
  latestWatched: ContentMetadata | undefined,
): ContentMetadata {
  const { season_no, episode_no } = routeItem;
  // A link to a series usually contains no numbers. The page then opens at the episode with which the viewer continues.
  const isContinued = isSeries(details) && !!latestWatched;
  if (!season_no && !episode_no && !isContinued) return { ...details };
  if (season_no && episode_no) return { ...(findEpisode(details.seasons, routeItem) ?? details) };
  if (latestWatched) return { ...latestWatched, title: details.title };
  // In the tile of a series, `season_no` is the number of its seasons. It doesn't tell which season to open.
  const episode = episode_no ? findEpisode(details.seasons, { episode_no }) : firstEpisode(details.seasons);
  return { ...(episode ?? details) };
}

function firstEpisode(seasons: readonly SeriesSeason[] = []): ContentMetadata | undefined {
  const lowest = [...seasons].sort((one, other) => (one.seasonNumber ?? 0) - (other.seasonNumber ?? 0))[0];
  return inEpisodeOrder(lowest?.episodes)[0];
}

const hasEpisodes = ({ seasons }: ContentMetadata) => !!seasons?.some(({ episodes }) => episodes.length > 0);

/** Whether the page shows a series only for a moment, until its first episode is selected automatically. */
export const awaitsEpisode = (displayed: ContentMetadata, details: ContentMetadata): boolean =>
  isSeries(displayed) && hasEpisodes(details);

/** Whether the page shows a series that is announced, but has nothing to watch yet. */
export const isStillEmpty = (displayed: ContentMetadata, details: ContentMetadata): boolean =>
  isSeries(displayed) && !hasEpisodes(details) && !displayed.playback_urls?.[0]?.url;

/**
 * Returns the episode to show when the player has moved on to another episode of the same series, and otherwise
 * undefined.
 */
export function episodeOfPlayer(
  played: ContentMetadata | undefined,
  displayed: ContentMetadata | undefined,
  seasons: readonly SeriesSeason[] | undefined,
): ContentMetadata | undefined {
  if (!played?.series_id || played.series_id !== displayed?.series_id) return undefined;
  const episode = hasSameNumbers(played, displayed) ? undefined : findEpisode(seasons, played);
  return episode && { ...episode, title: played.title };
}
