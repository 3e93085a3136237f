import { useCallback } from 'react';
import { shallowEqual, useSelector, useStore } from 'react-redux';
import type { DataSource } from 'src/config/types';
import type { StripeData } from 'src/services/content/types';
import { withFilters } from 'src/services/data-manager/getFromDataSource';
import { getGalleryData as requestGallery } from 'src/services/data-manager/getGalleryData';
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

/** The function changes when it would bring other items. */
export function useGalleryDataManager() {
  const store = useStore<StoreState>();
  const entitlementTag = useSelector(selectUserEntitlementTag);
  const language = useSelector(selectLanguage);
  const filtersOfViewer = useSelector(viewerFilters, shallowEqual);

  // biome-ignore lint/correctness/useExhaustiveDependencies: they decide what the store's state leads to.
  const getGalleryData = useCallback(
    async (page: GalleryPage): Promise<StripeData | undefined> => {
      const reply = await askForGallery(store.getState(), page);
      return reply && { ...reply, size: Number(reply.size) };
    },
    [store, entitlementTag, language, filtersOfViewer],
  );
  return { getGalleryData };
}
