import { call, delay, put, race, select } from 'redux-saga/effects';
import { warn } from 'src/platform/logger';
import { endSessionRequest, type UserData } from 'src/services/data-manager/session';
import { findBestAvailableLanguage } from 'src/services/locale/findBestAvailableLanguage';
import { SCREEN } from 'src/services/navigation/screens';
import { StorageKeys } from 'src/services/storage/storageKeys';
import { storageService } from 'src/services/storage/storageService';
import { getConfig } from '../../config/actions';
import { onGetConfig } from '../../config/flows/onGetConfig';
import { selectAuthenticationLogoutUrl } from '../../config/routeSelectors';
import { selectLanguagesList } from '../../config/selectors';
import {
  getPartnerStatusSuccess,
  type logout,
  logoutRequest,
  logoutSuccess,
  logoutSuccessFinalised,
  type ResettableNavigation,
  setAppLanguage,
} from '../actions';
import { selectUserData } from '../selectors';

/** How long the logging-out overlay stays after the logout, while the screens behind it render. */
const SETTLING_MS = 1000;

/** The user doesn't wait longer than this if the back end fails to respond to the logout request. */
const LOGOUT_TIMEOUT_MS = 10_000;

/**
 * Signs the user out at the back end and on this device. The part for the device is in the `finally` block, so that it
 * also runs if an earlier step fails, or if a newer logout cancels this one.
 */
export function* onLogOut({ payload }: ReturnType<typeof logout>) {
  const { navigation, isAuthError, resetApp, skipLogoutRequest } = payload;
  const openWelcome = () => resetRoot(navigation, SCREEN.WELCOME_SCREEN, { animationEnabled: false });
  let isWelcomeOpen = false;
  let hasFailed = false;
  try {
    yield put(logoutRequest());
    const session: UserData | null = yield select(selectUserData);
    if (session) {
      if (!skipLogoutRequest) yield* endSession(session);
      if (!resetApp) {
        // Leave the tabs before the guest's configuration loads. Otherwise they would load all their rows again,
        // invisibly behind the overlay.
        openWelcome();
        isWelcomeOpen = true;
      }
      yield call(onGetConfig, getConfig({ isGuest: true, applyNewConditions: false }));
    }
  } catch (error) {
    hasFailed = true;
    warn('onLogOut', error);
  } finally {
    yield* forgetRememberedUser();
    yield put(logoutSuccess());
    // The action above keeps the status of the partner services, but the next user may have activated others.
    yield put(getPartnerStatusSuccess([]));
    if (hasFailed || resetApp) resetRoot(navigation, SCREEN.SPLASH_ANIMATION_SCREEN);
    else if (!isWelcomeOpen) openWelcome();
    if (!isAuthError) {
      const languages: { code: string; default: boolean }[] = yield select(selectLanguagesList);
      yield put(setAppLanguage(findBestAvailableLanguage(languages)));
    }
    yield delay(SETTLING_MS);
    yield put(logoutSuccessFinalised());
  }
}

function* endSession(session: UserData) {
  if (!session.accessToken || !session.refreshToken) return;
  const url: string = yield select(selectAuthenticationLogoutUrl);
  yield race([call(endSessionRequest, url, session), delay(LOGOUT_TIMEOUT_MS)]);
}

function* forgetRememberedUser() {
  try {
    yield call([storageService, storageService.removeItem], StorageKeys.REMEMBER_ME);
  } catch (error) {
    warn('onLogOut', error);
  }
}

function resetRoot(navigation: ResettableNavigation | undefined, name: SCREEN, params?: object) {
  navigation?.reset({ index: 0, routes: [{ name, params }] });
}
