import { useEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { activePurchase } from 'src/services/content/activePurchase';
import { VodTypes } from 'src/services/content/enumerations';
import type { ContentMetadata } from 'src/services/content/types';
import { getPurchasedContent } from 'src/store/stripe/actions';
import { selectPurchasedContent } from 'src/store/stripe/selectors';
import { selectUserData } from 'src/store/user/selectors';

interface PossibleProperty {
  item: ContentMetadata;
  /** Another item takes its place at once. */
  isPassing: boolean;
  /** Bought on this page, which the list of purchases may not tell yet. */
  boughtId: string | undefined;
}

/** Whether the user may watch an item without paying for it now, and until when. */
export function useOwnership({ item, isPassing, boughtId }: PossibleProperty) {
  const dispatch = useDispatch();
  const { id } = item;
  const isSignedIn = !!useSelector(selectUserData);
  const purchases = useSelector(selectPurchasedContent);
  const purchase = purchases?.find(({ assetId }) => assetId === id);
  const hasRight = !!activePurchase(purchases, id);
  const isOwned = item.vod_type !== VodTypes.TVOD || hasRight || boughtId === id;
  // The back end may go on naming a rental that has run out: it is asked once for each.
  const expired = purchase && !hasRight ? purchase.expires : undefined;

  // biome-ignore lint/correctness/useExhaustiveDependencies: each item, and each rental that runs out, asks for news.
  useEffect(() => {
    if (isSignedIn && id && !isPassing) dispatch(getPurchasedContent());
  }, [dispatch, isSignedIn, id, isPassing, expired]);

  return { isOwned, expiresAt: purchase?.expires };
}
