import type { DataSource } from 'src/config/types';
import { warn } from 'src/platform/logger';
import {
  type BackendSeriesDetails,
  readItems,
  readNextEpisode,
  readSeriesDetails,
} from 'src/services/content/backendRecords';
import { MetadataTypes } from 'src/services/content/enumerations';
import type { FavoriteTypes } from 'src/services/content/favorites';
import { parsePrograms } from 'src/services/content/parseLists';
import { parseEpisodes, parseNextEpisode, parseSeries } from 'src/services/content/parseSeries';
import type { ContentMetadata } from 'src/services/content/types';
import { streamType } from 'src/services/locale/localeConstants';
import { getFromDataSource, type ViewerRequest } from './dataSource';

interface DetailsRequest {
  dataSource: DataSource;
  itemId?: string;
  type?: string;
  entitlementTag?: string;
  imageContext?: string;
}

/** A cast receiver plays DASH, whatever the phone that controls it plays. */
const getCastStreamType = () => 'DASH';

/** An item's details: those of its series for an episode or series. Nothing for kinds without a detail record. */
export async function getDetailsData(
  { dataSource, itemId = '', type, entitlementTag, imageContext }: DetailsRequest,
  castingType = false,
): Promise<ContentMetadata | undefined> {
  try {
    const reply = await getFromDataSource(dataSource, {
      parameters: {
        ...itemIdParameter(type, itemId),
        imageContext,
        entitlementTag,
        streamType: castingType ? getCastStreamType() : streamType,
      },
    });
    return detailsOf(type, readSeriesDetails(reply));
  } catch (error) {
    warn('getDetailsData', error);
    throw error;
  }
}

function itemIdParameter(type: string | undefined, itemId: string): Record<string, string> {
  switch (type) {
    case MetadataTypes.EPISODE:
    case MetadataTypes.SERIES:
    case MetadataTypes.MIXED:
      return { seriesId: itemId };
    case MetadataTypes.OTHER:
      return { airingId: itemId };
    default:
      return {};
  }
}

function detailsOf(type: string | undefined, reply: BackendSeriesDetails | undefined): ContentMetadata | undefined {
  if (!reply) return undefined;
  switch (type) {
    case MetadataTypes.MIXED:
    case MetadataTypes.EPISODE:
      return parseEpisodes(reply);
    case MetadataTypes.SERIES:
      return parseSeries(reply);
    case MetadataTypes.OTHER: {
      const [details] = parsePrograms({ items: [reply] });
      // A reply that describes nothing must not replace what is known of the item.
      return details?.id ? details : undefined;
    }
    default:
      return undefined;
  }
}

/** The episode to play after this one, or nothing: playback then simply ends. */
export async function getNextEpisodeData({
  dataSource,
}: {
  dataSource: DataSource;
}): Promise<ContentMetadata | undefined> {
  try {
    const reply = await getFromDataSource(dataSource, {
      parameters: { imageContext: 'playNextLandscape' },
    });
    const item = readNextEpisode(reply)?.item;
    return item && parseNextEpisode(item);
  } catch (error) {
    warn('getNextEpisodeData', error);
    return undefined;
  }
}

interface RelatedContentRequest extends ViewerRequest {
  itemId: string | undefined;
  itemType: FavoriteTypes;
}

/** What goes with an item. Nothing when it can't be had. */
export async function getRelatedContentData({
  dataSource,
  accessToken,
  itemId,
  itemType,
}: RelatedContentRequest): Promise<ContentMetadata[]> {
  try {
    const reply = await getFromDataSource(dataSource, {
      accessToken,
      path: { itemType, itemId },
    });
    return parsePrograms(readItems(reply));
  } catch (error) {
    warn('getRelatedContentData', error);
    return [];
  }
}
