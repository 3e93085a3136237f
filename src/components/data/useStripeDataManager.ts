import { useCallback, useState } from 'react';
import { useSelector, useStore } from 'react-redux';
import type { DataSource } from 'src/config/types';
import { DATASOURCE_REQUEST_METHODS_3 } from 'src/environments/dataSourceMethods';
import type { ContentMetadata, StripeData } from 'src/services/content/types';
import { getStripeData as requestStripe } from 'src/services/data-manager/get-stripe-data/getStripeData';
import { filtersOf } from 'src/services/data-manager/getFromDataSource';
import { getParentalProps } from 'src/services/http/filters';
import { getImageTypeByMethod } from 'src/services/http/imageContext';
import { selectApiConfig } from 'src/store/config/selectors';
import { selectActiveProfile } from 'src/store/profiles/selectors';
import type { StoreState } from 'src/store/state';
import {
  selectAccessToken,
  selectIfUserIsGuest,
  selectLanguage,
  selectUserCountryCode,
  selectUserEntitlementTag,
} from 'src/store/user/selectors';

interface RowRequest {
  datasource: DataSource;
  searchTerm?: string;
  /** Leaves `isFetching` as it is while the request runs. */
  noLoading?: boolean;
  /** The module's template: it decides the crop of the pictures. */
  template?: string;
  ignoreLiveProgram?: boolean;
  offset?: number;
  /** 0 stands for the configured page size. */
  limit?: number;
}

/** Asks for rows as the viewer may see them. `getStripeData` changes when its request would. */
export function useStripeDataManager({ initialIsFetching = false } = {}) {
  const [data, setData] = useState<StripeData | null>(null);
  const [error, setError] = useState<unknown>(null);
  const [isFetching, setIsFetching] = useState(initialIsFetching);
  const entitlementTag = useSelector(selectUserEntitlementTag);
  const pageSize = useSelector(selectApiConfig)?.page_size;
  const language = useSelector(selectLanguage);
  const countryCode = useSelector(selectUserCountryCode);
  const store = useStore<StoreState>();
  const guestMode = useSelector(selectIfUserIsGuest);
  const profile = useSelector(selectActiveProfile);

  const getStripeData = useCallback(
    async (request: RowRequest): Promise<StripeData | null> => {
      const { datasource, searchTerm, noLoading, template, ignoreLiveProgram, offset = 0, limit = 0 } = request;
      const method = datasource.request?.method;
      const filter = [
        ...filtersOf(datasource),
        `country[${countryCode}]`,
        `language[${language}]`,
        ...(profile?.id ? [`profileId[${profile.id}]`] : []),
        ...getParentalProps(profile),
        ...(method === DATASOURCE_REQUEST_METHODS_3.MEDIALIST ? ['includeLte[true]'] : []),
      ];
      // Read when asked: a renewed token gives the same rows, and no screen should load them again for it.
      const accessToken = selectAccessToken(store.getState());
      if (!noLoading) setIsFetching(true);
      try {
        const reply = await requestStripe({
          dataSource: { ...datasource, params: { ...datasource.params, filter } },
          searchTerm,
          entitlementTag,
          limit: limit || pageSize || 0,
          accessToken: accessToken || undefined,
          guestMode,
          imageContext: getImageTypeByMethod(method, template),
          offset,
        });
        if (reply) setData(ignoreLiveProgram ? withoutLive(reply, Date.now() / 1000) : reply);
        return reply ?? null;
      } catch (failure) {
        setError(failure);
        throw failure;
      } finally {
        setIsFetching(false);
      }
    },
    [entitlementTag, pageSize, language, countryCode, store, guestMode, profile],
  );

  const resetStripeData = useCallback(() => {
    setIsFetching(true);
    setData(null);
  }, []);

  return { data, error, isFetching, getStripeData, resetStripeData };
}

function withoutLive(reply: StripeData, nowSeconds: number): StripeData {
  // A list may hold empty entries.
  const isLive = ({ air_time_start: start, air_time_end: end }: ContentMetadata = {}) =>
    !!start && !!end && start < nowSeconds && nowSeconds < end;
  const items = reply.items.filter((item) => !isLive(item));
  return { ...reply, items, total_items: items.length };
}
