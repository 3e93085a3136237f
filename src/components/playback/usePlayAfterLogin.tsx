import { useCallback, useState } from 'react';
import { useStore } from 'react-redux';
import { LoginRequiredDialog } from 'src/components/login/LoginRequiredDialog';
import type { ContentMetadata } from 'src/services/content/types';
import { showPlayerAfterLogin } from 'src/store/player/actions';
import type { StoreState } from 'src/store/state';
import { selectIfMayWatchLive, selectUserCountryCode } from 'src/store/user/selectors';

/**
 * For buttons that play something at once. Guests are asked to log in first. What they wanted to watch is stored, and
 * the pages play it after the login.
 */
export function usePlayAfterLogin() {
  const store = useStore<StoreState>();
  const [item, setItem] = useState<ContentMetadata>();

  /** Returns whether the user may watch. If not, the login dialog opens. */
  const checkLogin = useCallback(
    (wanted: ContentMetadata): boolean => {
      const mayWatch = selectIfMayWatchLive(store.getState());
      if (!mayWatch) setItem(wanted);
      return mayWatch;
    },
    [store],
  );

  const storeItem = () => {
    const countryCode = selectUserCountryCode(store.getState());
    store.dispatch(showPlayerAfterLogin({ ...item, countryCode }));
  };
  const loginDialog = item && (
    <LoginRequiredDialog show item={item} onCancel={() => setItem(undefined)} onPressActionItem={storeItem} />
  );
  return { checkLogin, loginDialog, closeLoginDialog: useCallback(() => setItem(undefined), []) };
}
