import { call, put, select } from 'redux-saga/effects';
import { findBestAvailableLanguage } from 'src/services/locale/findBestAvailableLanguage';
import { redirectTo } from 'src/services/navigation/navigation';
import { SCREEN } from 'src/services/navigation/screens';
import { findChoice, type LanguageChoices } from 'src/services/profiles/languageChoices';
import type { Profile } from 'src/services/profiles/profileTypes';
import { withTimeout } from 'src/services/time/withTimeout';
import { loadBookmarks } from '../../bookmarks/loadBookmarks';
import { getConfig } from '../../config/actions';
import { onGetConfig } from '../../config/flows/onGetConfig';
import { selectLanguagesList } from '../../config/selectors';
import type { ConfigSlice } from '../../config/types';
import {
  getMonitoringSystems,
  setAppLanguage,
  setAudioLanguage,
  setSubtitlesLanguage,
  setUserAudioDescription,
  setUserSelectedHOH,
} from '../../user/actions';
import { selectIfLogoutRequestPending, selectLanguageChoices } from '../../user/selectors';
import { type handleActivateProfile, setActiveProfile } from '../actions';
import { selectActiveProfile } from '../selectors';

const SUBTITLES_OFF = 'off';

/**
 * Switches the client to a profile. The profile is stored first, because the monitoring systems and the configuration's
 * display conditions depend on it.
 */
export function* onActivateProfile({ payload: { profile }, meta }: ReturnType<typeof handleActivateProfile>) {
  yield put(setActiveProfile(profile));
  yield put(getMonitoringSystems());
  const languages: ConfigSlice['languages'] = yield select(selectLanguagesList);
  const bestLanguage = findBestAvailableLanguage(languages);
  try {
    // This never throws. If no configuration can be loaded, the profile can be used without it.
    yield call(onGetConfig, getConfig({ isGuest: false, applyNewConditions: meta.applyNewConditions }));
    // In the meantime, another device's change of the profile may have arrived.
    const current: Profile | undefined = yield select(selectActiveProfile);
    yield call(applyPreferences, current?.id === profile.id ? current : profile, bestLanguage);
    // This never rejects. If the bookmarks take longer than five seconds, the activation continues without them.
    yield call(() => withTimeout(loadBookmarks()));
    // During a sign-out, the welcome screen is open already. The tabs would cover it, and stay there for nobody.
    const isLoggingOut: boolean = yield select(selectIfLogoutRequestPending);
    if (isLoggingOut) return;
    if (!meta.noRedirect) yield call(redirectTo, SCREEN.ROOT);
    if (meta.onSuccess) yield call(meta.onSuccess);
  } catch (error) {
    meta.onError?.(error);
  }
}

/**
 * Sets the languages of a profile and its other preferences. The languages are also stored as chosen for it. This
 * replaces a choice that no longer applies: otherwise it would come back together with the profile's former language.
 */
function* applyPreferences(profile: Profile, bestLanguage: string) {
  const choices: LanguageChoices = yield select(selectLanguageChoices);
  const audio = findChoice(choices, profile, 'audioLanguage') ?? profile.audioLanguage;
  yield put(audio ? setAudioLanguage(audio, profile) : setAudioLanguage(bestLanguage));
  // For "no subtitles", a profile contains an empty text. The player would treat that as "not chosen yet" and select
  // subtitles itself.
  const subtitles = findChoice(choices, profile, 'subtitleLanguage') ?? profile.subtitleLanguage;
  yield put(setSubtitlesLanguage(subtitles || SUBTITLES_OFF, profile));
  yield put(setAppLanguage(profile.appLanguage || bestLanguage));
  yield put(setUserAudioDescription(!!profile.audioDescription));
  yield put(setUserSelectedHOH(!!profile.closedCaptioning));
}
