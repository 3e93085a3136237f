import { useCallback } from 'react';
import { useDispatch } from 'react-redux';
import { cast } from 'src/platform/cast';
import { showCastModal } from 'src/store/user/actions';

/** Returns a function that searches for receivers and opens the dialog that lists them. */
export function useOpenCastDialog() {
  const dispatch = useDispatch();
  return useCallback(() => {
    // If the search can't start, the dialog shows an empty list.
    cast.startDiscovery().catch(() => {});
    dispatch(showCastModal());
  }, [dispatch]);
}
