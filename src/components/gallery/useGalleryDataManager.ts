import { useCallback } from 'react';
import { shallowEqual, useSelector, useStore } from 'react-redux';
import type { DataSource } from 'src/config/types';
import type { StripeData } from 'src/services/content/types';
import { withFilters } from 'src/services/data-manager/dataSource';
import { getGalleryData as requestGallery } from 'src/services/data-manager/pages';
import { getRequestUrl } from 'src/services/http/getRequestUrl';
import type { StoreState } from 'src/store/state';
import { selectAccessToken, selectLanguage, selectUserEntitlementTag } from 'src/store/user/selectors';
import { viewerFilters } from '../data/viewerFilters';

interface GalleryPage {
  datasource: DataSource;
  offset?: number;
  limit?: number;
}

/** Requests a gallery's items, filtered for the current user. */
export const fetchGallery = (state: StoreState, { datasource, offset, limit }: GalleryPage) =>
  requestGallery({
    dataSource: withFilters(datasource, viewerFilters(state)),
    entitlementTag: selectUserEntitlementTag(state),
    language: selectLanguage(state),
    accessToken: selectAccessToken(state) || undefined,
    offset,
    limit,
  });

/**
 * Returns the function that loads a part of a gallery's items. After a change of the user, the language or the filters,
 * the hook returns a new function, which makes the gallery load again. If a request fails, the function returns
 * undefined instead of throwing. The items from the configuration then stay visible. A source without an address counts
 * as an empty list.
 */
export function useGalleryDataManager() {
  const store = useStore<StoreState>();
  const entitlementTag = useSelector(selectUserEntitlementTag);
  const language = useSelector(selectLanguage);
  const filtersOfViewer = useSelector(viewerFilters, shallowEqual);

  // biome-ignore lint/correctness/useExhaustiveDependencies: a new function makes the gallery load again.
  return useCallback(
    async (page: GalleryPage): Promise<StripeData | undefined> => {
      const response = await fetchGallery(store.getState(), page);
      if (response) return { ...response, size: Number(response.size) };
      return getRequestUrl(page.datasource) ? undefined : { items: [] };
    },
    [store, entitlementTag, language, filtersOfViewer],
  );
}
