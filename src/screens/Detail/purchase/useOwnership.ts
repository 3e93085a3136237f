import { useEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import type { Purchase } from 'src/services/content/activePurchase';
import type { ContentMetadata } from 'src/services/content/types';
import { useIsLive } from 'src/services/time/useIsLive';
import { getPurchasedContent } from 'src/store/stripe/actions';
import { selectPurchasedContent } from 'src/store/stripe/selectors';
import { selectUserData } from 'src/store/user/selectors';
import { ownershipOf } from './ownership';

interface PossibleProperty {
  item: ContentMetadata;
  /** Another item takes its place at once. */
  isPassing: boolean;
  /** Paid for on this page. */
  made: Purchase | undefined;
}

/** Whether the user may watch an item without paying for it now, and until when. */
export function useOwnership({ item, isPassing, made }: PossibleProperty) {
  const dispatch = useDispatch();
  const { id } = item;
  const isSignedIn = !!useSelector(selectUserData);
  const listed = useSelector(selectPurchasedContent);
  const { isOwned, expiresAt, hasLapsed } = ownershipOf(item, { listed, made }, Date.now());
  // Draws the page again when the right has ended: it includes its last moment.
  useIsLive(0, expiresAt ? Date.parse(expiresAt) + 1 : undefined);
  // The back end may go on naming a rental that has run out: it is asked once for each.
  const lapsed = hasLapsed ? expiresAt : undefined;

  // biome-ignore lint/correctness/useExhaustiveDependencies: each item, and each rental that runs out, asks for news.
  useEffect(() => {
    if (isSignedIn && id && !isPassing) dispatch(getPurchasedContent());
  }, [dispatch, isSignedIn, id, isPassing, lapsed]);

  return { isOwned, expiresAt };
}
