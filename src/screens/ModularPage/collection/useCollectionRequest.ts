import { useCallback } from 'react';
import { shallowEqual, useSelector, useStore } from 'react-redux';
import type { DataSource } from 'src/config/types';
import type { StripeData } from 'src/services/content/types';
import { getCollectionData } from 'src/services/data-manager/get-stripe-data/getStripeData';
import { filtersOf } from 'src/services/data-manager/getFromDataSource';
import { getParentalProps } from 'src/services/http/filters';
import { getImageTypeByMethod } from 'src/services/http/imageContext';
import { selectActiveProfile } from 'src/store/profiles/selectors';
import type { StoreState } from 'src/store/state';
import {
  selectAccessToken,
  selectIfUserIsGuest,
  selectLanguage,
  selectUserCountryCode,
  selectUserEntitlementTag,
} from 'src/store/user/selectors';

export interface CollectionRequest {
  datasource: DataSource;
  searchTerm?: string;
  template?: string;
  offset?: number;
  limit?: number;
}

/** Unlike a row's request, a collection's always asks for everything, and names the profile beside the filters. */
function collectionFilters(state: StoreState): string[] {
  return [
    `country[${selectUserCountryCode(state)}]`,
    `language[${selectLanguage(state)}]`,
    ...getParentalProps(selectActiveProfile(state)),
    'includeLte[true]',
  ];
}

/** Asks for a part of a collection. The function changes when the same request would bring other items. */
export function useCollectionRequest() {
  const store = useStore<StoreState>();
  const entitlementTag = useSelector(selectUserEntitlementTag);
  const guestMode = useSelector(selectIfUserIsGuest);
  const profileId = useSelector(selectActiveProfile)?.id;
  const filters = useSelector(collectionFilters, shallowEqual);

  return useCallback(
    async ({ datasource, searchTerm, template = '', offset, limit }: CollectionRequest): Promise<StripeData | null> => {
      const filter = [...filtersOf(datasource), ...filters];
      const reply = await getCollectionData({
        dataSource: { ...datasource, params: { ...datasource.params, filter } },
        searchTerm,
        entitlementTag,
        offset,
        limit,
        // Read when asked: a renewed token gives the same items.
        accessToken: selectAccessToken(store.getState()) || undefined,
        guestMode,
        imageContext: getImageTypeByMethod(datasource.request?.method, template),
        profileId,
      });
      return reply ?? null;
    },
    [store, entitlementTag, guestMode, profileId, filters],
  );
}
