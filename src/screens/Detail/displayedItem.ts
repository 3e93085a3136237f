/** A detail page opened for a series, or for one of its episodes, shows one episode: these rules tell which. */
import { findEpisode, hasSameNumbers, inEpisodeOrder } from 'src/services/content/seasons';
import { isSeries } from 'src/services/content/typeGuards';
import type { ContentMetadata, SeriesSeason } from 'src/services/content/types';

/**
 * What the page opens on. `details` is the item itself, or the series that it belongs to; `latestWatched` the episode
 * where the viewer left off.
 */
export function chooseDisplayedItem(
  routeItem: Pick<ContentMetadata, 'season_no' | 'episode_no'>,
  details: ContentMetadata,
  latestWatched: ContentMetadata | undefined,
): ContentMetadata {
  const { season_no, episode_no } = routeItem;
  if (!season_no && !episode_no) return { ...details };
  if (season_no && episode_no) return { ...(findEpisode(details.seasons, routeItem) ?? details) };
  if (latestWatched) return { ...latestWatched, title: details.title };
  // A series' tile has the count of its seasons where an episode has its season: it names no season to open on.
  const episode = episode_no ? findEpisode(details.seasons, { episode_no }) : firstEpisode(details.seasons);
  return { ...(episode ?? details) };
}

function firstEpisode(seasons: readonly SeriesSeason[] = []): ContentMetadata | undefined {
  const lowest = [...seasons].sort((one, other) => (one.seasonNumber ?? 0) - (other.seasonNumber ?? 0))[0];
  return inEpisodeOrder(lowest?.episodes)[0];
}

const hasEpisodes = ({ seasons }: ContentMetadata) => !!seasons?.some(({ episodes }) => episodes.length > 0);

/** Whether the page shows a whole series only until its first episode is chosen, which happens at once. */
export const awaitsEpisode = (displayed: ContentMetadata, details: ContentMetadata): boolean =>
  isSeries(displayed) && hasEpisodes(details);

/** Whether the page shows a series that is announced before anything of it can be watched. */
export const isStillEmpty = (displayed: ContentMetadata, details: ContentMetadata): boolean =>
  isSeries(displayed) && !hasEpisodes(details) && !displayed.playback_urls?.[0]?.url;

/** What the page changes to when the player has gone on to another episode of the series that it shows. */
export function episodeOfPlayer(
  played: ContentMetadata | undefined,
  displayed: ContentMetadata | undefined,
  seasons: readonly SeriesSeason[] | undefined,
): ContentMetadata | undefined {
  if (!played?.series_id || played.series_id !== displayed?.series_id) return undefined;
  const episode = hasSameNumbers(played, displayed) ? undefined : findEpisode(seasons, played);
  return episode && { ...episode, title: played.title };
}
