/*
 * Describes the back-end request for the next episode without sending it. Each parameter is a
 * `name[value]` string, and the series id appears twice, as `seriesId` and as `id`. The current
 * episode is named by its asset id if it is a VOD item, otherwise by its airing id.
 */
import type { DataSource } from 'src/config/types';
import { isVodData } from 'src/services/content/typeGuards';
import type { ContentMetadata } from 'src/services/content/types';
import { getParentalProps } from 'src/services/http/filters';
import { streamType } from 'src/services/locale/localeConstants';
import type { Profile } from 'src/services/profiles/profileTypes';

interface Viewer {
  language: string;
  entitlementTag: string;
  /**
   * Handed on to `getParentalProps`, whose entries end the filter.
   */
  profile?: Profile;
}

/** Returns the request for the episode that follows `item`. */
export const nextEpisodeRequest = (
  item: ContentMetadata,
  { language, entitlementTag, profile }: Viewer,
): DataSource => ({
  Service: 'Tv',
  request: { method: 'binge_watching_next' },
  params: {
    filter: [
      `language[${language}]`,
      `entitlementTag[${entitlementTag}]`,
      `streamType[${streamType}]`,
      `seriesId[${item.series_id}]`,
      `${isVodData(item) ? 'episodeAssetId' : 'episodeAiringId'}[${item.id}]`,
      `id[${item.series_id}]`,
      ...getParentalProps(profile),
    ],
  },
});
