import { allEpisodes } from 'src/services/content/seasons';
import type { ContentMetadata, SeriesDetails } from 'src/services/content/types';

/** An item's episode in the details of its series: by id, else by its numbers, else the first there is. */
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

/** The episode as its detail page shows it: under the name of its series, among the other episodes. */
export const episodeInSeries = (details: SeriesDetails, item: ContentMetadata): ContentMetadata => ({
  ...findEpisodeByIdOrEpisodeData(details, item),
  seasons: details.seasons ?? [],
  title: details.title,
  favoritable: details.favoritable,
});
