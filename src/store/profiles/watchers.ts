import { takeLatestForViewer } from '../core/takeLatestForViewer';
import { HANDLE_ACTIVATE_PROFILE } from './actions';
import { onActivateProfile } from './flows/onActivateProfile';

export const activateProfileWatchers = [() => takeLatestForViewer(HANDLE_ACTIVATE_PROFILE, onActivateProfile)];
