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

/** A cast receiver always plays DASH, even if the phone that controls it plays HLS. */
const getCastStreamType = () => 'DASH';

/**
 * Loads the details of an item. For an episode, these are the details of its series. Undefined for kinds of items
 * without details.
 */
export async function getDetailsData(
  { dataSource, itemId = '', type, entitlementTag, imageContext }: DetailsRequest,
  castingType = false,
): Promise<ContentMetadata | undefined> {
  try {
    const response = await getFromDataSource(dataSource, {
      parameters: {
        ...itemIdParameter(type, itemId),
        imageContext,
        entitlementTag,
        streamType: castingType ? getCastStreamType() : streamType,
      },
    });
    return detailsOf(type, readSeriesDetails(response));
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

function detailsOf(type: string | undefined, response: BackendSeriesDetails | undefined): ContentMetadata | undefined {
  if (!response) return undefined;
  switch (type) {
    case MetadataTypes.MIXED:
    case MetadataTypes.EPISODE:
      return parseEpisodes(response);
    case MetadataTypes.SERIES:
      return parseSeries(response);
    case MetadataTypes.OTHER: {
      const [details] = parsePrograms({ items: [response] });
      // A response without an id must not replace what is already known about the item.
      return details?.id ? details : undefined;
    }
    default:
      return undefined;
  }
}

/**
 * Loads the episode to play after the current one. If it can't be loaded, the result is undefined, and playback ends as
 * after the last episode.
 */
export async function getNextEpisodeData({
  dataSource,
}: {
  dataSource: DataSource;
}): Promise<ContentMetadata | undefined> {
  try {
    const response = await getFromDataSource(dataSource, {
      parameters: { imageContext: 'playNextLandscape' },
    });
    const item = readNextEpisode(response)?.item;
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

/** Titles that are related to an item. The list is empty if they can't be loaded. */
export async function getRelatedContentData({
  dataSource,
  accessToken,
  itemId,
  itemType,
}: RelatedContentRequest): Promise<ContentMetadata[]> {
  try {
    const response = await getFromDataSource(dataSource, {
      accessToken,
      path: { itemType, itemId },
    });
    return parsePrograms(readItems(response));
  } catch (error) {
    warn('getRelatedContentData', error);
    return [];
  }
}
