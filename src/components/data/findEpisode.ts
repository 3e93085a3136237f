import { allEpisodes } from 'src/services/content/seasons';
import type { ContentMetadata, SeriesDetails } from 'src/services/content/types';

/**
 * Finds an item among the episodes of its series, by its id or by its season and episode numbers. If no episode
 * matches, this returns the first one.
 */
export function findEpisodeByIdOrEpisodeData(
  details: SeriesDetails,
  item: ContentMetadata,
): ContentMetadata | undefined {
  const episodes = allEpisodes(details.seasons);
  return (
    episodes.find((episode) => episode.id === item.id) ??
    episodes.find((episode) => episode.season_no === item.season_no && episode.episode_no === item.episode_no) ??
    episodes[0]
  );
}

/** Returns the episode as its details page needs it: with the title and all episodes of its series. */
export const episodeInSeries = (details: SeriesDetails, item: ContentMetadata): ContentMetadata => ({
  ...findEpisodeByIdOrEpisodeData(details, item),
  seasons: details.seasons ?? [],
  title: details.title,
  favoritable: details.favoritable,
});
