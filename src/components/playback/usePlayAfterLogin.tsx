import { useCallback, useState } from 'react';
import { useStore } from 'react-redux';
import { LoginRequiredDialog } from 'src/components/login/LoginRequiredDialog';
import type { ContentMetadata } from 'src/services/content/types';
import { showPlayerAfterLogin } from 'src/store/player/actions';
import type { StoreState } from 'src/store/state';
import { selectIfMayWatchLive, selectUserCountryCode } from 'src/store/user/selectors';

/**
 * For presses that play at once. Guests are asked to log in first, and what they wanted to watch is kept until they
 * have: the pages play it then.
 */
export function usePlayAfterLogin() {
  const store = useStore<StoreState>();
  const [item, setItem] = useState<ContentMetadata>();

  /** Whether the viewer may go on; if not, the dialog opens. */
  const checkLogin = useCallback(
    (wanted: ContentMetadata): boolean => {
      const mayGoOn = selectIfMayWatchLive(store.getState());
      if (!mayGoOn) setItem(wanted);
      return mayGoOn;
    },
    [store],
  );

  const keep = () => {
    const countryCode = selectUserCountryCode(store.getState());
    store.dispatch(showPlayerAfterLogin({ ...item, countryCode }));
  };
  const loginDialog = item && (
    <LoginRequiredDialog show item={item} onCancel={() => setItem(undefined)} onPressActionItem={keep} />
  );
  return { checkLogin, loginDialog, closeLoginDialog: useCallback(() => setItem(undefined), []) };
}
