import type { DataSource } from 'src/config/types';
import { MetadataTypes } from 'src/services/content/enumerations';
import { isVodData } from 'src/services/content/typeGuards';
import type { ContentMetadata } from 'src/services/content/types';
import { getParentalProps } from 'src/services/http/filters';
import type { Profile } from 'src/services/profiles/profileTypes';

export interface Viewer {
  countryCode: string;
  language: string;
  profile?: Profile;
}

export interface DetailsSource {
  dataSource: DataSource;
  /** The id that the back end expects. For some kinds of items that is the id of their series. */
  itemId?: string;
}

/** Returns the request for an item's details, or undefined if the back end has no details for this type of item. */
export function detailsRequest(item: ContentMetadata, viewer: Viewer): DetailsSource | undefined {
  const source = (Service: string, method: string, filters: string[], itemId?: string): DetailsSource => ({
    dataSource: {
      Service,
      request: { method },
      params: {
        filter: [
          `country[${viewer.countryCode}]`,
          `language[${viewer.language}]`,
          ...filters,
          ...getParentalProps(viewer.profile),
        ],
      },
    },
    itemId,
  });
  const isOnDemand = isVodData(item);
  const series = `id[${item.series_id}]`;

  switch (item.type) {
    case MetadataTypes.MIXED:
    case MetadataTypes.EPISODE:
      return isOnDemand
        ? source('Mixed', 'series_details', [series], item.id)
        : source('Mixed', 'series_details', [series, `airingId[${item.id}]`], item.series_id);
    case MetadataTypes.SERIES:
      return source('Mixed', 'series_details', [series], item.series_id);
    case MetadataTypes.OTHER:
      return isOnDemand
        ? source('Vod', 'vod_movie_details', [`id[${item.id}]`], item.id)
        : source('Tv', 'epg_detail', ['includeLte[true]'], item.id);
    default:
      return undefined;
  }
}
