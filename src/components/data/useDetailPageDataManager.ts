import { useCallback, useRef, useState } from 'react';
import { useSelector } from 'react-redux';
import type { ContentMetadata } from 'src/services/content/types';
import { selectActiveProfile } from 'src/store/profiles/selectors';
import { selectLanguage, selectUserCountryCode, selectUserEntitlementTag } from 'src/store/user/selectors';
import { detailsRequest } from './detailsRequest';
import { loadDetails } from './loadDetails';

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
        const result = await loadDetails(item, source, entitlementTag, castingType);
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
