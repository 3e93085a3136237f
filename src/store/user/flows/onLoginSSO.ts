import { call, put, select } from 'redux-saga/effects';
import { openSessionRequest, type SsoData, type UserData } from 'src/services/data-manager/session';
import { languageCodeToCountryCode } from 'src/services/locale/languageCodes';
import { switchLanguageWithTimeout } from 'src/services/locale/translationSetup';
import { selectAuthenticationSSOLoginUrl } from '../../config/routeSelectors';
import {
  loginSsoFailure,
  loginSsoRequest,
  loginSsoSuccess,
  type loginWithSSO,
  setAppLanguage,
  setAudioLanguage,
  setLanguage,
  setSubtitlesLanguage,
} from '../actions';
import { selectLanguage, selectSSOAuthData, selectUsersAppLanguage } from '../selectors';

/** Opens a session with the code that the sign-on page has returned. */
export function* onLoginSSO({ meta }: ReturnType<typeof loginWithSSO>) {
  try {
    yield put(loginSsoRequest());
    const url: string = yield select(selectAuthenticationSSOLoginUrl);
    const ssoData: SsoData | null = yield select(selectSSOAuthData);
    if (!ssoData) throw new Error('There is no sign-on result to sign in with.');
    const session: UserData = yield call(openSessionRequest, url, ssoData);
    yield put(loginSsoSuccess(session));
    yield* switchToLanguageOf(session);
    meta.onSuccess?.(undefined);
  } catch (error) {
    yield put(loginSsoFailure(error));
    meta.onFailure?.(error);
  }
}

/**
 * Switches to the language that this account last used on this device. A new account gets the language of its country.
 */
function* switchToLanguageOf({ userId = '', countryCode }: UserData) {
  const remembered: Record<string, string> = yield select(selectUsersAppLanguage);
  const current: string = yield select(selectLanguage);
  const language = languageCodeToCountryCode(remembered[userId] ?? countryCode ?? current);
  yield call(switchLanguageWithTimeout, language);
  // Set at once, because the consents are requested next, in this language.
  yield put(setLanguage(language));
  yield put(setAppLanguage(language));
  yield put(setAudioLanguage(language));
  yield put(setSubtitlesLanguage(language));
}
