import { useCallback, useRef, useState } from 'react';
import { useSelector } from 'react-redux';
import { hasSource } from 'src/components/playback/playOffers';
import { isSeries } from 'src/services/content/typeGuards';
import type { ContentMetadata } from 'src/services/content/types';
import { selectActiveProfile } from 'src/store/profiles/selectors';
import {
  selectIfHasViewer,
  selectLanguage,
  selectUserCountryCode,
  selectUserEntitlementTag,
} from 'src/store/user/selectors';
import { detailsRequest } from './detailsRequest';
import { loadDetails } from './loadDetails';

interface DetailsOf {
  item: ContentMetadata;
  /** Whether to request the streams for a cast receiver. */
  castingType?: boolean;
}

/**
 * Whether a tile's record contains enough for the details page and the player. A series never does, because its
 * episodes are missing.
 */
const hasEnoughDetails = (item: ContentMetadata) => !!item.title && !isSeries(item) && hasSource(item, Date.now());

/**
 * Returns `getDetailsData`, which loads the full details of an item, and the result of its latest call as `data`. If
 * the request fails, the result is the item itself, provided that `hasEnoughDetails` accepts it. When the profile,
 * language, country or subscription changes, the hook returns a new `getDetailsData`, because the request contains
 * them.
 */
export function useDetailPageDataManager() {
  const [data, setData] = useState<ContentMetadata>();
  const [isFetching, setIsFetching] = useState(false);
  const [error, setError] = useState<unknown>();
  const hasViewer = useSelector(selectIfHasViewer);
  const entitlementTag = useSelector(selectUserEntitlementTag);
  const language = useSelector(selectLanguage);
  const countryCode = useSelector(selectUserCountryCode);
  const profile = useSelector(selectActiveProfile);
  const latestCall = useRef(0);

  const getDetailsData = useCallback(
    async ({ item, castingType = false }: DetailsOf): Promise<ContentMetadata | undefined> => {
      const source = detailsRequest(item, { countryCode, language, profile });
      if (!source || !hasViewer) return undefined;
      const thisCall = ++latestCall.current;
      const isLatest = () => thisCall === latestCall.current;
      setIsFetching(true);
      setError(undefined);
      try {
        const result = await loadDetails(item, source, entitlementTag, castingType);
        if (isLatest()) setData(result);
        return result;
      } catch (failure) {
        const standsIn = !castingType && hasEnoughDetails(item);
        if (isLatest() && standsIn) setData((known) => (known?.id === item.id ? known : item));
        else if (isLatest()) setError(failure);
        return standsIn ? item : undefined;
      } finally {
        if (isLatest()) setIsFetching(false);
      }
    },
    [countryCode, language, profile, hasViewer, entitlementTag],
  );

  const clearData = useCallback(() => setData(undefined), []);

  return { data, getDetailsData, clearData, isFetching, error };
}
