import { useCallback } from 'react';
import { useDispatch } from 'react-redux';
import { cast } from 'src/platform/cast';
import { showCastModal } from 'src/store/user/actions';

/** Looks for receivers and opens the app-wide dialog that lists them. */
export function useOpenCastDialog() {
  const dispatch = useDispatch();
  return useCallback(() => {
    // The dialog shows an empty list when the search cannot start.
    cast.startDiscovery().catch(() => {});
    dispatch(showCastModal());
  }, [dispatch]);
}
