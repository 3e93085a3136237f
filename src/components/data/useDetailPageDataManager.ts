import { useCallback, useRef, useState } from 'react';
import { useSelector } from 'react-redux';
import { MetadataTypes } from 'src/services/content/enumerations';
import type { ContentMetadata, SeriesDetails } from 'src/services/content/types';
import { getDetailsData as requestDetails } from 'src/services/data-manager/get-details-data/getDetailsData';
import { selectActiveProfile } from 'src/store/profiles/selectors';
import { selectLanguage, selectUserCountryCode, selectUserEntitlementTag } from 'src/store/user/selectors';
import { detailsRequest } from './detailsRequest';
import { episodeInSeries } from './findEpisode';

interface DetailsOf {
  item: ContentMetadata;
  /** The details are for a cast receiver. */
  castingType?: boolean;
}

/**
 * Turns an item that a screen holds into its full details. `getDetailsData` changes when its request would. Each call
 * gives its own answer, but the hook's state follows the latest call alone: an older reply may arrive after a newer one.
 */
export function useDetailPageDataManager() {
  const [data, setData] = useState<ContentMetadata>();
  const [isFetching, setIsFetching] = useState(false);
  const [error, setError] = useState<unknown>();
  const entitlementTag = useSelector(selectUserEntitlementTag);
  const language = useSelector(selectLanguage);
  const countryCode = useSelector(selectUserCountryCode);
  const profile = useSelector(selectActiveProfile);
  const latestCall = useRef(0);

  const getDetailsData = useCallback(
    async ({ item, castingType = false }: DetailsOf): Promise<ContentMetadata | undefined> => {
      const source = detailsRequest(item, { countryCode, language, profile });
      if (!source || !entitlementTag) return undefined;
      const thisCall = ++latestCall.current;
      const isLatest = () => thisCall === latestCall.current;
      setIsFetching(true);
      setError(undefined);
      try {
        const imageContext = item.type === MetadataTypes.SERIES ? 'seriesDetailLandscape' : 'detailLandscape';
        const details = await requestDetails({ ...source, entitlementTag, type: item.type, imageContext }, castingType);
        const result = shownDetails(item, details);
        if (isLatest()) setData(result);
        return result;
      } catch (failure) {
        if (isLatest()) setError(failure);
        return undefined;
      } finally {
        if (isLatest()) setIsFetching(false);
      }
    },
    [countryCode, language, profile, entitlementTag],
  );

  const clearData = useCallback(() => setData(undefined), []);

  return { data, getDetailsData, clearData, isFetching, error };
}

function shownDetails(item: ContentMetadata, details: ContentMetadata | undefined): ContentMetadata {
  if (!details) return item;
  const isEpisode = item.type === MetadataTypes.MIXED || item.type === MetadataTypes.EPISODE;
  return isEpisode ? episodeInSeries(details as SeriesDetails, item) : details;
}
