import { takeLatest } from 'redux-saga/effects';
import { HANDLE_ACTIVATE_PROFILE } from './actions';
import { onActivateProfile } from './flows/onActivateProfile';

export const activateProfileWatchers = [() => takeLatest(HANDLE_ACTIVATE_PROFILE, onActivateProfile)];
