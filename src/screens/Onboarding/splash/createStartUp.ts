import type { CcLanguage } from 'src/config/types';
import { getInitialUrl } from 'src/platform/linking';
import { isIos } from 'src/platform/os';
import { findBestAvailableLanguage } from 'src/services/locale/findBestAvailableLanguage';
import { SCREEN } from 'src/services/navigation/screens';
import { tryLoginWithAppleTVProvider } from 'src/services/tvProvider/appleTVProvider';
import {
  alertIfProviderUnavailable,
  isProviderSession,
  type ProviderFailure,
} from 'src/services/tvProvider/providerFailure';
import { getConfig, loadApiConfig } from 'src/store/config/actions';
import { selectLanguagesList } from 'src/store/config/selectors';
import type { ClientStore } from 'src/store/core/store';
import type { StoreState } from 'src/store/state';
import { logout, setAppLanguage, updateSwrveUserProperties } from 'src/store/user/actions';
import {
  selectIfLogoutRequestPending,
  selectLanguage,
  selectSSOAuthData,
  selectUserData,
} from 'src/store/user/selectors';
import type { StartUpNavigation } from '../startUpNavigation';
import { startUpRoute, startUpStep } from './startUpRouting';

const PROVIDER_HAND_OVER_MS = 1500;

/**
 * The link that the platform returned when this screen was last open. The platform returns the same link until the app
 * is launched again, so this value shows whether a link is new. It is stored outside the screen, because the screen
 * mounts anew after each session.
 */
let lastLaunchLink: string | null = null;

interface Dependencies {
  store: Pick<ClientStore, 'getState' | 'dispatch'>;
  navigation: StartUpNavigation;
  /**
   * Hides the system's launch picture. Called if a user is signed in, or if the start has to wait for the network. In
   * all other cases, the logo video hides the picture.
   */
  onShow: () => void;
}

/** Prepares the client for the stored session or for a guest. A session then continues with the bootstrap. */
export function createStartUp({ store, navigation, onShow }: Dependencies) {
  let isOpen = false;
  let handOverTimer: ReturnType<typeof setTimeout> | undefined;

  const handOver = () => {
    clearTimeout(handOverTimer);
    if (isOpen) navigation.replace(SCREEN.PERSONALIZE_SCREEN, { isGuest: false, shouldIgnoreConsents: true });
  };

  async function checkProvider() {
    try {
      await tryLoginWithAppleTVProvider();
      clearTimeout(handOverTimer);
      if (isOpen) handOverTimer = setTimeout(handOver, PROVIDER_HAND_OVER_MS);
    } catch (failure) {
      store.dispatch(logout(navigation));
      alertIfProviderUnavailable(failure as ProviderFailure);
    }
  }

  /**
   * Opens the next screen. `began` is the state at the beginning of this start, because the state may change while the
   * platform looks for the link.
   */
  async function route(began: StoreState) {
    const launchLink = await getInitialUrl().catch(() => null);
    if (!isOpen) return;
    const next = startUpRoute({
      hasSession: !!selectUserData(began),
      launchLink,
      lastLaunchLink,
      isProviderSession: isIos() && isProviderSession(selectSSOAuthData(began)),
    });
    lastLaunchLink = launchLink;
    if (next === 'logOut') store.dispatch(logout());
    if (next === 'checkProvider') await checkProvider();
    if (next === 'handOver') handOver();
  }

  function setLanguageThenRoute(languages: readonly CcLanguage[], began: StoreState) {
    const language = selectUserData(began) ? selectLanguage(began) : findBestAvailableLanguage(languages);
    store.dispatch(setAppLanguage(language));
    store.dispatch(updateSwrveUserProperties({ last_open_date: new Date().toISOString() }));
    void route(began);
  }

  return {
    /** Call this at the start, and whenever the network or a pending logout changes. */
    run(isConnected: boolean | null) {
      isOpen = true;
      const began = store.getState();
      const step = startUpStep({
        isConnected,
        isLogoutPending: selectIfLogoutRequestPending(began),
        hasSession: !!selectUserData(began),
      });
      if (step === 'waitForNetwork' || step === 'startSignedIn') onShow();
      if (step === 'startSignedIn') {
        store.dispatch(loadApiConfig(false));
        setLanguageThenRoute(selectLanguagesList(began), began);
      }
      if (step === 'startAsGuest') {
        store.dispatch(loadApiConfig(true));
        const onSuccess = ({ languages }: { languages: CcLanguage[] }) => setLanguageThenRoute(languages, began);
        store.dispatch(getConfig({ isGuest: true, applyNewConditions: false }, { onSuccess }));
      }
    },

    /** Call this when the screen unmounts. Results that arrive later are ignored. */
    stop() {
      isOpen = false;
      clearTimeout(handOverTimer);
    },
  };
}
