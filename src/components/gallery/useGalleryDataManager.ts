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

/** Asks for a gallery's items as the viewer may see them. */
export const askForGallery = (state: StoreState, { datasource, offset, limit }: GalleryPage) =>
  requestGallery({
    dataSource: withFilters(datasource, viewerFilters(state)),
    entitlementTag: selectUserEntitlementTag(state),
    language: selectLanguage(state),
    accessToken: selectAccessToken(state) || undefined,
    offset,
    limit,
  });

/**
 * Gives the function that loads a gallery's page; it changes when it would bring other items. What fails has no answer
 * there, so that the configured items stay. A source without an address is merely empty.
 */
export function useGalleryDataManager() {
  const store = useStore<StoreState>();
  const entitlementTag = useSelector(selectUserEntitlementTag);
  const language = useSelector(selectLanguage);
  const filtersOfViewer = useSelector(viewerFilters, shallowEqual);

  // biome-ignore lint/correctness/useExhaustiveDependencies: they decide what the store's state leads to.
  return useCallback(
    async (page: GalleryPage): Promise<StripeData | undefined> => {
      const reply = await askForGallery(store.getState(), page);
      if (reply) return { ...reply, size: Number(reply.size) };
      return getRequestUrl(page.datasource) ? undefined : { items: [] };
    },
    [store, entitlementTag, language, filtersOfViewer],
  );
}
