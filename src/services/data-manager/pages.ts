import { isChannelDataSource, isChannelsCatchupDataSource, isNowNextDataSource } from 'src/config/dataSourceKinds';
import type { DataSource } from 'src/config/types';
import { warn } from 'src/platform/logger';
import { isTablet } from 'src/platform/screen/scaling';
import {
  type BackendNowNext,
  type ListResponse,
  readChannels,
  readItems,
  readNowNext,
} from 'src/services/content/backendRecords';
import { MetadataTypes } from 'src/services/content/enumerations';
import { parseChannel, parseGallery, parseNowNext, parsePrograms } from 'src/services/content/parseLists';
import type { NowNextData, StripeData } from 'src/services/content/types';
import { streamType as platformStreamType } from 'src/services/locale/localeConstants';
import { filtersOf, getFromDataSource } from './dataSource';

export interface StripeRequest {
  dataSource: DataSource;
  searchTerm?: string;
  entitlementTag?: string;
  offset?: number;
  /** 0 requests as many items as the data source is configured for. */
  limit?: number | null;
  accessToken?: string;
  guestMode?: boolean;
  forceStreamType?: string;
  imageContext?: string;
  profileId?: string;
}

/** Loads one page of a row or collection. Undefined if the stored routes lack its address. */
export async function getStripeData(request: StripeRequest): Promise<StripeData | undefined> {
  try {
    const response = await requestStripe(request);
    return response ? stripeOf(request.dataSource, response) : undefined;
  } catch (error) {
    warn('getStripeData', error);
    throw error;
  }
}

/**
 * Loads one page of a row, and returns the response as it was sent: no reader has checked it yet. Undefined if the
 * stored routes lack the row's address.
 */
export function requestStripe(request: StripeRequest): Promise<unknown> {
  const { dataSource, searchTerm, entitlementTag = '', offset = 0, limit = 15, accessToken, guestMode } = request;
  const streamType = request.forceStreamType || platformStreamType;
  // The term is sent as a parameter, unless the data source has a search filter. That filter already contains a
  // placeholder for the term, or a term of its own.
  const isSearch = !!searchTerm && !filtersOf(dataSource).some((filter) => filter.startsWith('searchTerm['));
  return getFromDataSource(dataSource, {
    parameters: {
      entitlementTag,
      offset,
      limit: limit || dataSource.params?.size,
      streamType,
      imageContext: request.imageContext,
      includeTvods: true,
      ...(request.profileId && { profileId: request.profileId }),
      ...(isSearch && { searchTerm, includeLte: true }),
      ...(guestMode && { guestMode }),
    },
    placeholders: { ':streamType': streamType, ':favoriteType': 'asset', ':searchTerm': searchTerm ?? '' },
    accessToken,
  });
}

export function channelsOf({ totalCount, channels }: ReturnType<typeof readChannels>): StripeData {
  const items = parseChannel(channels);
  return { size: items.length, total_items: totalCount, items };
}

function stripeOf(dataSource: DataSource, response: unknown): StripeData {
  if (isChannelDataSource(dataSource) || isChannelsCatchupDataSource(dataSource))
    return channelsOf(readChannels(response));
  const configuredSize = dataSource.params?.size;
  const size = configuredSize === undefined ? undefined : Number(configuredSize);
  if (isNowNextDataSource(dataSource)) return { size, ...nowNextList(readNowNext(response)) };
  const list = readItems(response);
  return { size, total_items: list.totalCount, items: parsePrograms(list) };
}

interface GalleryRequest {
  dataSource: DataSource;
  type?: string;
  searchTerm?: string;
  entitlementTag?: string;
  offset?: number;
  limit?: number;
  language?: string;
  accessToken?: string;
}

/**
 * The `size` of a gallery is the one from the data source's configuration, which can be a text. The `size` of a row is
 * the number of its items.
 */
type GalleryData = Omit<StripeData, 'size'> & { size?: number | string };

/** Loads the items of a gallery. After a failure the result is undefined, and the gallery is not shown. */
export async function getGalleryData(request: GalleryRequest): Promise<GalleryData | undefined> {
  const { dataSource, type, searchTerm = '', entitlementTag = '', offset = 0, limit = 15, language = '' } = request;
  try {
    const response = await getFromDataSource(dataSource, {
      parameters: {
        ...(searchTerm && { term: searchTerm }),
        entitlementTag,
        imageContext: isTablet ? 'listGalleryLandscape' : 'listGalleryPortrait',
        offset,
        limit,
        streamType: platformStreamType,
        language,
        includeLte: true,
      },
      placeholders: { ':searchTerm': searchTerm, ':streamType': platformStreamType },
      accessToken: request.accessToken,
    });
    return response ? { size: dataSource.params?.size, ...galleryOf(type, response) } : undefined;
  } catch (error) {
    warn('getGalleryData', error);
    return undefined;
  }
}

function galleryOf(type: string | undefined, response: unknown): Omit<StripeData, 'size'> {
  if (type === MetadataTypes.TV_NOW_NEXT) return nowNextList(readNowNext(response));
  if (type === MetadataTypes.TV_CHANNEL) {
    const { totalCount, channels } = readChannels(response);
    return { total_items: totalCount, items: parseChannel(channels) };
  }
  const list = readItems(response);
  return {
    total_items: list.totalCount,
    items: type === MetadataTypes.MIXED ? parsePrograms(list) : parseGallery(list),
  };
}

const UPDATE_AFTER_SECONDS = 300;

/** The programmes of a now/next response, and the time at which to load them again, in seconds since the epoch. */
function nowNextList(response: ListResponse<BackendNowNext>) {
  // The conversion to JSON and back removes all fields with the value undefined.
  const items: NowNextData[] = JSON.parse(JSON.stringify(parseNowNext(response)));
  const nextUpdate = response.nextUpdateTime
    ? response.nextUpdateTime / 1000
    : Date.now() / 1000 + UPDATE_AFTER_SECONDS;
  return { items, total_items: response.resultCount, nextUpdate };
}
