import { useCallback } from 'react';
import { useDispatch } from 'react-redux';
import { getContentProviders, getPurchasedContent } from 'src/store/stripe/actions';
import { getPartnerStatus } from 'src/store/user/actions';

/**
 * Returns a function that loads what the tiles need to know about the viewer: available services, purchases and the
 * status of partner subscriptions.
 */
export function useViewerContentLoader() {
  const dispatch = useDispatch();
  return useCallback(() => {
    dispatch(getContentProviders());
    dispatch(getPurchasedContent());
    // `silently`, because the status that is known already counts until the new one arrives.
    dispatch(getPartnerStatus({ silently: true }));
  }, [dispatch]);
}
