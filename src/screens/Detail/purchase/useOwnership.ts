import { useEffect, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import type { ContentMetadata } from 'src/services/content/types';
import { useIsLive } from 'src/services/time/useIsLive';
import { requestFailure, requestSuccess } from 'src/store/core/requestStatus';
import { getPurchasedContent } from 'src/store/stripe/actions';
import { selectPurchasedContent, selectPurchasedContentRequest } from 'src/store/stripe/selectors';
import { selectUserData } from 'src/store/user/selectors';
import { ownershipOf } from './ownership';

/** Returns whether the user can watch an item now without paying for it, and until when. */
export function useOwnership(item: ContentMetadata) {
  const dispatch = useDispatch();
  const { id } = item;
  const isSignedIn = !!useSelector(selectUserData);
  const purchases = useSelector(selectPurchasedContent);
  const { status } = useSelector(selectPurchasedContentRequest);
  const { isOwned, expiresAt, hasLapsed } = ownershipOf(item, purchases, Date.now());
  // Renders the page again when the rental has ended. At `expiresAt` itself the rental is still valid, so this happens
  // one millisecond later.
  useIsLive(0, expiresAt ? Date.parse(expiresAt) + 1 : undefined);
  // When a rental ends, this key changes, and the purchases are loaded once. If the back end still lists the ended
  // rental, the key stays the same, so they aren't loaded again and again.
  const loadKey = `${id} ${hasLapsed ? expiresAt : ''}`;
  const [loadedKey, setLoadedKey] = useState<string>();

  useEffect(() => {
    if (isSignedIn && id) dispatch(getPurchasedContent({ onDone: () => setLoadedKey(loadKey) }));
  }, [dispatch, isSignedIn, id, loadKey]);

  const isPending = !requestSuccess(status) && !requestFailure(status);
  const [wasCertain, setWasCertain] = useState(false);
  useEffect(() => {
    if (!isPending) setWasCertain(requestSuccess(status));
  }, [isPending, status]);
  // The client also loads the purchases while the page is open, for example each time the user returns to it. The
  // offers must not disappear each time, so until the response arrives, the previous one counts.
  const isLoading = loadedKey !== loadKey || (isPending && !wasCertain);

  return {
    isOwned,
    expiresAt,
    /**
     * True if the purchases have loaded since the page shows this item. An older list may lack what the user has paid
     * for on another device.
     */
    isCertain: !isLoading && !requestFailure(status),
    isLoading,
  };
}
