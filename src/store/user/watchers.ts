import { takeEvery, takeLatest } from 'redux-saga/effects';
import { clearResponseCache } from 'src/services/responseCache/responseCache';
import { cancelRetries } from 'src/services/responseCache/retryLater';
import { takeLatestForViewer } from '../core/takeLatestForViewer';
import * as type from './actions';
import { onChangeUserConsents } from './flows/onChangeUserConsents';
import { onGetMonitoringSystems } from './flows/onGetMonitoringSystems';
import { onGetUserPartnerStatus } from './flows/onGetUserPartnerStatus';
import { onIncrementPinAttempts } from './flows/onIncrementPinAttempts';
import { onLoginAsGuest } from './flows/onLoginAsGuest';
import { onLoginAsGuestSuccess } from './flows/onLoginAsGuestSuccess';
import { onLoginSSO } from './flows/onLoginSSO';
import { onLoginWithCredentials } from './flows/onLoginWithCredentials';
import { onLogOut } from './flows/onLogOut';
import { onRefreshToken } from './flows/onRefreshToken';
import { onSetAppLanguage } from './flows/onSetAppLanguage';
import { onSetCollectLogsActive } from './flows/onSetCollectLogsActive';
import { onUserGetConsents } from './flows/onUserGetConsents';

export const userWatchers = [
  () => takeLatest(type.LOGIN_AS_GUEST, onLoginAsGuest),
  () => takeLatest(type.LOGIN_WITH_CREDENTIALS, onLoginWithCredentials),
  () => takeLatest(type.LOGOUT, onLogOut),
  () => takeLatest(type.LOGIN_WITH_SSO, onLoginSSO),
  () => takeLatest(type.REFRESH_TOKEN, onRefreshToken),
  () => takeLatest(type.SET_APP_LANGUAGE, onSetAppLanguage),
  () => takeLatestForViewer(type.GET_USER_CONSENTS, onUserGetConsents),
  // The user may give the next answer while the previous one is still being saved. `takeLatest` would then cancel the
  // previous one.
  () => takeEvery(type.UPDATE_USER_CONSENTS, onChangeUserConsents),
  () => takeLatestForViewer(type.GET_MONITORING_SYSTEMS, onGetMonitoringSystems),
  () => takeLatestForViewer(type.GET_USER_PARTNER_STATUS, onGetUserPartnerStatus),
  () => takeLatest(type.INCREMENT_PIN_ATTEMPTS, onIncrementPinAttempts),
  // Side effects outside of the store, which a reducer must not have.
  () => takeLatest(type.LOGIN_AS_GUEST_SUCCESS, onLoginAsGuestSuccess),
  () => takeLatest(type.SET_COLLECT_LOGS_ACTIVE, onSetCollectLogsActive),
  () => takeEvery(type.LOGOUT_SUCCESS, clearResponseCache),
  () => takeEvery(type.LOGOUT_SUCCESS, cancelRetries),
];
