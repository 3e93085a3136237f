import { useCallback, useRef } from 'react';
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
 * `getGalleryData` changes when it would bring other items. What fails counts as empty there, so that the configured items
 * stay; `takeFailure` tells, once, that something has failed.
 */
export function useGalleryDataManager() {
  const store = useStore<StoreState>();
  const hasFailed = useRef(false);
  const entitlementTag = useSelector(selectUserEntitlementTag);
  const language = useSelector(selectLanguage);
  const filtersOfViewer = useSelector(viewerFilters, shallowEqual);

  // biome-ignore lint/correctness/useExhaustiveDependencies: they decide what the store's state leads to.
  const getGalleryData = useCallback(
    async (page: GalleryPage): Promise<StripeData | undefined> => {
      const reply = await askForGallery(store.getState(), page);
      if (!reply && getRequestUrl(page.datasource)) hasFailed.current = true;
      return reply && { ...reply, size: Number(reply.size) };
    },
    [store, entitlementTag, language, filtersOfViewer],
  );
  const takeFailure = () => {
    const { current } = hasFailed;
    hasFailed.current = false;
    return current;
  };
  return { getGalleryData, takeFailure };
}
