import { useEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import type { ContentMetadata } from 'src/services/content/types';
import { useIsLive } from 'src/services/time/useIsLive';
import { requestFailure, requestSuccess } from 'src/store/core/requestStatus';
import { getPurchasedContent } from 'src/store/stripe/actions';
import { selectPurchasedContent, selectPurchasedContentRequest } from 'src/store/stripe/selectors';
import { selectUserData } from 'src/store/user/selectors';
import { ownershipOf } from './ownership';

interface PossibleProperty {
  item: ContentMetadata;
  /** Another item takes its place at once. */
  isPassing: boolean;
}

/** Whether the user may watch an item without paying for it now, and until when. */
export function useOwnership({ item, isPassing }: PossibleProperty) {
  const dispatch = useDispatch();
  const { id } = item;
  const isSignedIn = !!useSelector(selectUserData);
  const purchases = useSelector(selectPurchasedContent);
  const { status } = useSelector(selectPurchasedContentRequest);
  const { isOwned, expiresAt, hasLapsed } = ownershipOf(item, purchases, Date.now());
  // Draws the page again when the right has ended: it includes its last moment.
  useIsLive(0, expiresAt ? Date.parse(expiresAt) + 1 : undefined);
  // The back end may go on naming a rental that has run out: it is asked once for each.
  const lapsed = hasLapsed ? expiresAt : undefined;

  // biome-ignore lint/correctness/useExhaustiveDependencies: each item, and each rental that runs out, asks for news.
  useEffect(() => {
    if (isSignedIn && id && !isPassing) dispatch(getPurchasedContent());
  }, [dispatch, isSignedIn, id, isPassing, lapsed]);

  return {
    isOwned,
    expiresAt,
    /** The back end has just said so. The user may have paid on another device since an older list. */
    isCertain: requestSuccess(status),
    isAsking: !requestSuccess(status) && !requestFailure(status),
  };
}
