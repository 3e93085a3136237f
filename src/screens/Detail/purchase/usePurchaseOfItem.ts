import { useEffect } from 'react';
import type { PageStyling } from 'src/config/types';
import type { ContentMetadata } from 'src/services/content/types';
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
  const { start, made, modal } = usePurchase({ pageStyle });
  const { isOwned, expiresAt } = useOwnership({ item, isPassing, made });
  const { data: offers, getOffers, isFetching } = useTvodOffersDataManager();

  // biome-ignore lint/correctness/useExhaustiveDependencies: offers belong to an id, whatever else is known of the item.
  useEffect(() => {
    if (!isOwned && !isPassing) void getOffers(item);
  }, [isOwned, isPassing, getOffers, item.id]);

  return { isOwned, expiresAt, offers, isOffersFetching: isPassing || (!isOwned && isFetching), buy: start, modal };
}
