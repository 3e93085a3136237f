import { useCallback, useRef, useState } from 'react';
import { useStore } from 'react-redux';
import type { PurchaseOffer } from 'src/services/content/getPurchaseAssetObj';
import type { ContentMetadata } from 'src/services/content/types';
import { getTavorinOffers } from 'src/services/data-manager/purchases';
import { isOlderThan } from 'src/services/refresh/requestTimes';
import { TimeUnit } from 'src/services/time/TimeUnit';
import type { StoreState } from 'src/store/state';
import { selectAccessToken, selectLanguage, selectUserEntitlementTag } from 'src/store/user/selectors';

/** Prices change rarely, and a glance at the phone's notifications should not reload them. */
const MAX_AGE_MS = TimeUnit.MINUTES.toMillis(1);

/**
 * Loads what an item can be rented or bought for. `isFetching` is true from the start, because an item without offers
 * must not look the same as one whose offers are still unknown. When an item's offers load again, the old ones stay until
 * the new ones have arrived, so `isFetching` stays false.
 */
export function useTvodOffersDataManager() {
  const store = useStore<StoreState>();
  const [data, setData] = useState<PurchaseOffer[]>();
  const [isFetching, setIsFetching] = useState(true);
  /** The number of the latest call if it was an update that has failed. The old offers are then still there. */
  const [failedUpdate, setFailedUpdate] = useState<number>();
  const latestCall = useRef(0);
  /** When the offers were requested. 0 if they are known to be out of date, because their update has failed. */
  const requestedMs = useRef<number>(undefined);
  /** The id of the item to which `data` belongs. */
  const offeredId = useRef<string>(undefined);

  const getOffers = useCallback(
    async (item: ContentMetadata) => {
      const thisCall = ++latestCall.current;
      const state = store.getState();
      const isUpdate = !!item.id && offeredId.current === item.id;
      requestedMs.current = Date.now();
      setFailedUpdate(undefined);
      if (!isUpdate) setIsFetching(true);
      const offers = await getTavorinOffers({
        dataSource: {
          Service: 'Vod',
          request: { method: 'purchase_offers' },
          params: {
            filter: [
              `language[${selectLanguage(state)}]`,
              `entitlementTag[${selectUserEntitlementTag(state)}]`,
              `id[${item.id}]`,
            ],
          },
        },
        accessToken: selectAccessToken(state),
      });
      if (thisCall !== latestCall.current) return;
      if (offers || !isUpdate) {
        offeredId.current = offers && item.id;
        setData(offers);
      } else {
        requestedMs.current = 0;
        setFailedUpdate(thisCall);
      }
      setIsFetching(false);
    },
    [store],
  );

  /** Whether the offers were requested so long ago that the prices may have changed. */
  const isOutdated = () => requestedMs.current !== undefined && isOlderThan(requestedMs.current, MAX_AGE_MS);

  return { data, getOffers, isOutdated, isFetching, failedUpdate };
}
