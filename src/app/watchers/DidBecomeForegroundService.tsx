import { useEffect } from 'react';
import { appState } from 'src/platform/appState';
import { isIos } from 'src/platform/os';
import { reachability } from 'src/platform/reachability';
import { navigationRef, redirectTo } from 'src/services/navigation/navigation';
import { SCREEN } from 'src/services/navigation/screens';
import { onAfterHidePlayerModal } from 'src/services/orientation/playerModal';
import { tryLoginWithAppleTVProvider } from 'src/services/tvProvider/appleTVProvider';
import {
  alertIfProviderUnavailable,
  isProviderSession,
  type ProviderFailure,
} from 'src/services/tvProvider/providerFailure';
import { store } from 'src/store/core/store';
import { logout } from 'src/store/user/actions';
import { selectSSOAuthData } from 'src/store/user/selectors';

/**
 * On iOS, repeats the sign-on with the TV provider each time the user returns to the client, because the account may
 * have changed in the meantime.
 */
export function DidBecomeForegroundService() {
  useEffect(() => {
    let lastState = appState.current();
    return appState.subscribe((state) => {
      const isBack = lastState === 'background' && state === 'active';
      lastState = state;
      if (isBack && isIos()) void checkWhenConnected();
    });
  }, []);
  return null;
}

async function checkWhenConnected() {
  const { isConnected } = await reachability.fetch();
  if (!isConnected) return;
  try {
    signOnWith(await tryLoginWithAppleTVProvider(false));
  } catch (failure) {
    signOutProviderUser(failure as ProviderFailure);
  }
}

function signOnWith(metadata: string | null | undefined) {
  const routes = (navigationRef.isReady() && navigationRef.getRootState()?.routes) || [];
  const isOpen = (screen: SCREEN) => routes.some(({ name }) => name === screen);
  if ((metadata && isOpen(SCREEN.WELCOME_SCREEN)) || isOpen(SCREEN.SSO_LOGIN)) redirectTo(SCREEN.TV_PROVIDER_SSO_LOGIN);
}

function signOutProviderUser(failure: ProviderFailure) {
  if (!isProviderSession(selectSSOAuthData(store.getState()))) return;
  alertIfProviderUnavailable(failure);
  // Resets the orientation and the system's bars, because the player may be open.
  onAfterHidePlayerModal();
  store.dispatch(logout(navigationRef));
}
