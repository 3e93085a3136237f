import { useCallback } from 'react';
import { useDispatch } from 'react-redux';
import { getContentProviders, getPurchasedContent } from 'src/store/stripe/actions';
import { getPartnerStatus } from 'src/store/user/actions';

/** Loads what tiles need to know of the viewer: whose content can be seen, what was bought, which partners are there. */
export function useViewerContentLoader() {
  const dispatch = useDispatch();
  return useCallback(() => {
    dispatch(getContentProviders());
    dispatch(getPurchasedContent());
    dispatch(getPartnerStatus());
  }, [dispatch]);
}
