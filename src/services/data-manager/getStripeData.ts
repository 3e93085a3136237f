import { isChannelDataSource, isChannelsCatchupDataSource, isNowNextDataSource } from 'src/config/dataSourceKinds';
import type { DataSource } from 'src/config/types';
import { warn } from 'src/platform/logger';
import { readChannels, readItems, readNowNext } from 'src/services/content/backendRecords';
import { parseChannel, parsePrograms } from 'src/services/content/parseLists';
import type { StripeData } from 'src/services/content/types';
import { streamType as platformStreamType } from 'src/services/locale/localeConstants';
import { filtersOf, getFromDataSource } from './getFromDataSource';
import { nowNextList } from './nowNextList';

interface StripeRequest {
  dataSource: DataSource;
  searchTerm?: string;
  entitlementTag?: string;
  offset?: number;
  /** 0 asks for as many items as the data source names. */
  limit?: number | null;
  accessToken?: string;
  guestMode?: boolean;
  forceStreamType?: string;
  imageContext?: string;
  profileId?: string;
}

/** One page of a row or collection; nothing when the stored routes lack its address. */
export async function getStripeData(request: StripeRequest): Promise<StripeData | undefined> {
  const { dataSource, searchTerm, entitlementTag = '', offset = 0, limit = 15, accessToken, guestMode } = request;
  const streamType = request.forceStreamType || platformStreamType;
  // A configured search filter decides where the term goes, or searches for something of its own.
  const isSearch = !!searchTerm && !filtersOf(dataSource).some((filter) => filter.startsWith('searchTerm['));
  try {
    const reply = await getFromDataSource(dataSource, {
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
    return reply ? stripeOf(dataSource, reply) : undefined;
  } catch (error) {
    warn('getStripeData', error);
    throw error;
  }
}

function stripeOf(dataSource: DataSource, reply: unknown): StripeData {
  if (isChannelDataSource(dataSource) || isChannelsCatchupDataSource(dataSource)) {
    const { totalCount, channels } = readChannels(reply);
    const items = parseChannel(channels);
    return { size: items.length, total_items: totalCount, items };
  }
  const configuredSize = dataSource.params?.size;
  const size = configuredSize === undefined ? undefined : Number(configuredSize);
  if (isNowNextDataSource(dataSource)) return { size, ...nowNextList(readNowNext(reply)) };
  const list = readItems(reply);
  return { size, total_items: list.totalCount, items: parsePrograms(list) };
}
