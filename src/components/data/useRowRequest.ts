import { useCallback } from 'react';
import { shallowEqual, useSelector, useStore } from 'react-redux';
import type { DataSource } from 'src/config/types';
import { DATASOURCE_REQUEST_METHODS_3 } from 'src/environments/dataSourceMethods';
import type { StripeData } from 'src/services/content/types';
import { withFilters } from 'src/services/data-manager/dataSource';
import { getStripeData } from 'src/services/data-manager/pages';
import { getImageTypeByMethod } from 'src/services/http/imageContext';
import { selectApiConfig } from 'src/store/config/selectors';
import type { StoreState } from 'src/store/state';
import {
  selectAccessToken,
  selectIfHasViewer,
  selectIfUserIsGuest,
  selectUserEntitlementTag,
} from 'src/store/user/selectors';
import { viewerFilters } from './viewerFilters';

export interface RowRequest {
  datasource: DataSource;
  searchTerm?: string;
  /** The module's template, which decides the format of the pictures. */
  template?: string;
  offset?: number;
  /** 0 means the configured page size. */
  limit?: number;
}

/**
 * Returns the function that requests one page of a row or collection. The response depends on the user's profile,
 * language and subscription, so the hook returns a new function when one of these changes.
 */
export function useRowRequest({ isCollection = false } = {}) {
  const store = useStore<StoreState>();
  const entitlementTag = useSelector(selectUserEntitlementTag);
  const pageSize = useSelector(selectApiConfig)?.page_size;
  const guestMode = useSelector(selectIfUserIsGuest);
  const filtersOfViewer = useSelector(viewerFilters, shallowEqual);

  return useCallback(
    async ({ datasource, searchTerm, template, offset = 0, limit = 0 }: RowRequest): Promise<StripeData | null> => {
      // After a logout, the closing page may still request its rows. There is no viewer then, and the back end would
      // refuse the request.
      if (!selectIfHasViewer(store.getState())) return null;
      const method = datasource.request?.method;
      const includesLte = isCollection || method === DATASOURCE_REQUEST_METHODS_3.MEDIALIST;
      const response = await getStripeData({
        dataSource: withFilters(datasource, [...filtersOfViewer, ...(includesLte ? ['includeLte[true]'] : [])]),
        searchTerm,
        entitlementTag,
        limit: limit || pageSize || 0,
        // The token is read here and is not a dependency of the function. Otherwise each renewed token would change the
        // function, and callers would load the same items again.
        accessToken: selectAccessToken(store.getState()) || undefined,
        guestMode,
        imageContext: getImageTypeByMethod(method, template),
        offset,
      });
      return response ?? null;
    },
    [store, entitlementTag, pageSize, guestMode, filtersOfViewer, isCollection],
  );
}
