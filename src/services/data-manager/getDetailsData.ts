import type { DataSource } from 'src/config/types';
import { warn } from 'src/platform/logger';
import { type BackendSeriesDetails, readSeriesDetails } from 'src/services/content/backendRecords';
import { MetadataTypes } from 'src/services/content/enumerations';
import { parsePrograms } from 'src/services/content/parseLists';
import { parseEpisodes, parseSeries } from 'src/services/content/parseSeries';
import type { ContentMetadata } from 'src/services/content/types';
import { streamType } from 'src/services/locale/localeConstants';
import { getFromDataSource } from './getFromDataSource';

interface DetailsRequest {
  dataSource: DataSource;
  itemId?: string;
  type?: string;
  entitlementTag?: string;
  imageContext?: string;
}

/** A cast receiver plays DASH, whatever the phone that controls it plays. */
export const getCastStreamType = () => 'DASH';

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
