import { useEffect } from 'react';
import type { PageStyling } from 'src/config/types';
import type { ContentMetadata } from 'src/services/content/types';
import { useOwnership } from './useOwnership';
import { usePurchase } from './usePurchase';
import { useTvodOffersDataManager } from './useTvodOffersDataManager';

/** Whether the page's item is the user's to watch, and otherwise what it costs and how it is bought. */
export function usePurchaseOfItem(item: ContentMetadata, pageStyle: PageStyling) {
  const { start, boughtId, modal } = usePurchase({ pageStyle });
  const { isOwned, expiresAt } = useOwnership(item, boughtId);
  const { data: offers, getOffers, isFetching } = useTvodOffersDataManager();

  // biome-ignore lint/correctness/useExhaustiveDependencies: offers belong to an id, whatever else is known of the item.
  useEffect(() => {
    if (!isOwned) void getOffers(item);
  }, [isOwned, getOffers, item.id]);

  return { isOwned, expiresAt, offers, isOffersFetching: !isOwned && isFetching, buy: start, modal };
}
