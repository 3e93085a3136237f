import { MetadataTypes } from 'src/services/content/enumerations';
import type { ContentMetadata, SeriesDetails } from 'src/services/content/types';
import { getDetailsData } from 'src/services/data-manager/details';
import type { DetailsSource } from './detailsRequest';
import { episodeInSeries } from './findEpisode';

/** The full details of an item, or the item itself where the reply has none. `isForCast` asks for a receiver's streams. */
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
