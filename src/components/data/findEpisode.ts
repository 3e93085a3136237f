import { allEpisodes, findEpisodeById, hasSameNumbers } from 'src/services/content/seasons';
import type { ContentMetadata, SeriesDetails } from 'src/services/content/types';

/**
 * Finds an item among the episodes of its series, by its id or else by its numbers. If the series doesn't list a tile's
 * item, this returns the item itself. An item of a link has no title, only the id of its series, and gets the first
 * episode.
 */
export function findEpisodeByIdOrEpisodeData(
  details: SeriesDetails,
  item: ContentMetadata,
): ContentMetadata | undefined {
  const episodes = allEpisodes(details.seasons);
  return (
    findEpisodeById(details.seasons, item.id) ??
    (item.episode_no ? episodes.find((episode) => hasSameNumbers(episode, item)) : undefined) ??
    (item.title ? { images: details.images, description: details.description, ...item } : episodes[0])
  );
}

/** Returns the episode as its details page needs it: with the title and all episodes of its series. */
export const episodeInSeries = (details: SeriesDetails, item: ContentMetadata): ContentMetadata => ({
  ...findEpisodeByIdOrEpisodeData(details, item),
  seasons: details.seasons ?? [],
  title: details.title,
  favoritable: details.favoritable,
});
