import { call, put, select } from 'redux-saga/effects';
import { findBestAvailableLanguage } from 'src/services/locale/findBestAvailableLanguage';
import { redirectTo } from 'src/services/navigation/navigation';
import { SCREEN } from 'src/services/navigation/screens';
import type { Profile } from 'src/services/profiles/profileTypes';
import { soon } from 'src/services/time/soon';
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
import { type handleActivateProfile, setActiveProfile } from '../actions';

const SUBTITLES_OFF = 'off';

/** The profile is set first: the monitoring systems and the configuration's display conditions depend on it. */
export function* onActivateProfile({ payload: { profile }, meta }: ReturnType<typeof handleActivateProfile>) {
  yield put(setActiveProfile(profile));
  yield put(getMonitoringSystems());
  const languages: ConfigSlice['languages'] = yield select(selectLanguagesList);
  const bestLanguage = findBestAvailableLanguage(languages);
  try {
    // Records its own failure; the profile is usable without the new conditions.
    yield call(onGetConfig, getConfig({ isGuest: false, applyNewConditions: meta.applyNewConditions }));
    yield call(applyPreferences, profile, bestLanguage);
    // Never fails, and goes on without the activation where the back end is silent.
    yield call(() => soon(loadBookmarks()));
    if (!meta.noRedirect) yield call(redirectTo, SCREEN.ROOT);
    if (meta.onSuccess) yield call(meta.onSuccess);
  } catch (error) {
    meta.onError?.(error);
  }
}

function* applyPreferences(profile: Profile, bestLanguage: string) {
  yield put(setAudioLanguage(profile.audioLanguage || bestLanguage));
  // A profile holds the empty text for "no subtitles", which the player would take for no choice at all.
  yield put(setSubtitlesLanguage(profile.subtitleLanguage || SUBTITLES_OFF));
  yield put(setAppLanguage(profile.appLanguage || bestLanguage));
  yield put(setUserAudioDescription(!!profile.audioDescription));
  yield put(setUserSelectedHOH(!!profile.closedCaptioning));
}
