import { useEffect } from 'react';
import { useDispatch } from 'react-redux';
import type { PageStyling } from 'src/config/types';
import type { ContentMetadata } from 'src/services/content/types';
import { getPurchasedContent } from 'src/store/stripe/actions';
import { useOwnership } from './useOwnership';
import { usePurchase } from './usePurchase';
import { useTvodOffersDataManager } from './useTvodOffersDataManager';

interface ItemForSale {
  item: ContentMetadata;
  /** Another item takes its place at once: the back end is only asked about that one. */
  isPassing: boolean;
  pageStyle: PageStyling;
}

/** Whether the page's item is the user's to watch, and otherwise what it costs and how it is bought. */
export function usePurchaseOfItem({ item, isPassing, pageStyle }: ItemForSale) {
  const dispatch = useDispatch();
  const { start, modal } = usePurchase({ pageStyle });
  const { isOwned, expiresAt, isCertain, isAsking } = useOwnership({ item, isPassing });
  const { data: offers, getOffers, isFetching } = useTvodOffersDataManager();

  // biome-ignore lint/correctness/useExhaustiveDependencies: offers belong to an id, whatever else is known of the item.
  useEffect(() => {
    if (!isOwned && !isPassing) void getOffers(item);
  }, [isOwned, isPassing, getOffers, item.id]);

  return {
    isOwned,
    expiresAt,
    /** Nothing where they can't be had, or where the item may be paid for already. */
    offers: isCertain ? offers : undefined,
    isOffersFetching: isPassing || (!isOwned && (isFetching || isAsking)),
    askAgain() {
      void getOffers(item);
      dispatch(getPurchasedContent());
    },
    buy: start,
    modal,
  };
}
