/*
 * Selects the main profile from the app configuration.
 */
import { put, select } from 'redux-saga/effects';
import { selectAppConfigProfiles } from '../../config/selectors';
import { changeProfile } from '../actions';
import type { LegacyProfile } from '../types';

export function* onChangeProfile() {
  // This flow must not listen for CHANGE_PROFILE, which it dispatches itself.
  const profiles: LegacyProfile[] = yield select(selectAppConfigProfiles);
  const mainProfile = profiles.find((profile) => profile.is_main);
  // Without a main profile, the current one stays.
  if (mainProfile) yield put(changeProfile(mainProfile));
}
