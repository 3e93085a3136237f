import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback, useEffect } from 'react';
import { useDispatch } from 'react-redux';
import { usePendingPayments } from 'src/components/payments/pendingPayments';
import type { PageStyling } from 'src/config/types';
import { onForeground } from 'src/platform/appState/onForeground';
import { useStableCallback } from 'src/platform/react/useStableCallback';
import type { ContentMetadata } from 'src/services/content/types';
import { useRetryLater } from 'src/services/responseCache/useRetryLater';
import { getPurchasedContent } from 'src/store/stripe/actions';
import { useOwnership } from './useOwnership';
import { usePurchase } from './usePurchase';
import { useTvodOffersDataManager } from './useTvodOffersDataManager';

interface ItemForSale {
  item: ContentMetadata;
  pageStyle: PageStyling;
}

/** Returns whether the user can watch the page's item. If not, it returns what the item costs and how to buy it. */
export function usePurchaseOfItem({ item, pageStyle }: ItemForSale) {
  const dispatch = useDispatch();
  const { start, modal } = usePurchase({ pageStyle });
  const { isOwned, expiresAt, isCertain, isLoading } = useOwnership(item);
  const { data: offers, getOffers, isOutdated, isFetching, failedUpdate } = useTvodOffersDataManager();
  const hasPendingPayment = usePendingPayments().some(({ assetId }) => assetId === item.id);
  const isPaymentPending = !isOwned && hasPendingPayment;

  // biome-ignore lint/correctness/useExhaustiveDependencies: the offers depend only on the item's id.
  useEffect(() => {
    if (!isOwned) void getOffers(item);
  }, [isOwned, getOffers, item.id]);

  const updatePrices = useStableCallback(() => {
    if (!isOwned && isOutdated()) void getOffers(item);
  });
  useFocusEffect(
    useCallback(() => {
      updatePrices();
      return onForeground(updatePrices);
    }, []),
  );
  const navigation = useNavigation();
  // Below another page, nobody sees the old prices. They are updated when this page gets the focus again.
  useRetryLater(failedUpdate, () => navigation.isFocused() && updatePrices());

  return {
    isOwned,
    expiresAt,
    /** True while the client finds out whether an earlier payment for this item was made. */
    isPaymentPending,
    /**
     * Empty while a payment is pending, because the user could pay twice. Undefined if the offers could not be loaded,
     * or if it is unknown whether the user has paid for the item already.
     */
    offers: isPaymentPending ? [] : isCertain ? offers : undefined,
    isOffersFetching: !isOwned && !isPaymentPending && (isFetching || isLoading),
    refetch() {
      void getOffers(item);
      dispatch(getPurchasedContent());
    },
    buy: start,
    modal,
  };
}
