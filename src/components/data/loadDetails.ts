import { MetadataTypes } from 'src/services/content/enumerations';
import type { ContentMetadata, SeriesDetails } from 'src/services/content/types';
import { getDetailsData } from 'src/services/data-manager/details';
import type { DetailsSource } from './detailsRequest';
import { episodeInSeries } from './findEpisode';

/**
 * Loads the full details of an item. Returns the item itself if the response is empty. If `isForCast` is true, the
 * details contain the streams for a cast receiver.
 */
export async function loadDetails(
  item: ContentMetadata,
  source: DetailsSource,
  entitlementTag: string,
  isForCast: boolean,
): Promise<ContentMetadata> {
  const imageContext = item.type === MetadataTypes.SERIES ? 'seriesDetailLandscape' : 'detailLandscape';
  const details = await getDetailsData({ ...source, entitlementTag, type: item.type, imageContext }, isForCast);
  if (!details) return item;
  const isEpisode = item.type === MetadataTypes.MIXED || item.type === MetadataTypes.EPISODE;
  return isEpisode ? episodeInSeries(details as SeriesDetails, item) : details;
}
