import { createSelector } from 'reselect';
import { isApiError } from 'src/services/http/ApiError';
import { defaultCountry } from 'src/services/locale/localeConstants';
import { requestFailure, requestPending, requestSuccess } from '../core/requestStatus';
import type { StoreState } from '../state';
import type { SwrveUserProperties } from './types';

export const MIXPANEL_SYSTEM_NAME = 'MIXPANEL';
export const CONVIVA_SYSTEM_NAME = 'CONVIVA';
export const NPAW_SYSTEM_NAME = 'NPAW';
/** The name of the ad service in the user's list of monitoring systems. The service inserts ads into streams. */
export const ADINSERT_SYSTEM_NAME = 'ADINSERT';
/** The name of the audience measurement in the same list. */
export const MEASUREMENT_SYSTEM_NAME = 'MEASUREMENT';

// A shared default. A new object at every call would look like a change, and render components again.
const noProperties: SwrveUserProperties = {};

export const selectUserData = (state: StoreState) => state.user.data;
export const selectAccessToken = (state: StoreState) => state.user.data?.accessToken ?? '';
export const selectIfUserIsGuest = (state: StoreState) => state.user.isGuest;
export const selectUserCountryCode = (state: StoreState) => state.user.data?.countryCode ?? defaultCountry;
export const selectModulesCountryCode = (state: StoreState) =>
  state.user.isGuest ? defaultCountry : state.user.data?.countryCode;
export const selectIfGeoblocked = (state: StoreState) => state.user.data?.geoblocked ?? false;
/**
 * Whether somebody uses the client, signed in or as a guest. False between a sign-out and the next sign-in. The
 * entitlement tag doesn't tell that: some viewers have none, and it is still in the store after a guest's session.
 */
export const selectIfHasViewer = (state: StoreState) => state.user.isGuest || !!state.user.data;
export const selectIfSignedIn = (state: StoreState) => !state.user.isGuest && !!state.user.data;
/**
 * Whether the viewer may watch live television. False for guests, who are asked to log in, and for users abroad, who
 * are told why they can't watch.
 */
export const selectIfMayWatchLive = (state: StoreState) => !selectIfUserIsGuest(state) && !selectIfGeoblocked(state);
export const selectUserEntitlementTag = (state: StoreState) => state.user.entitlementTag ?? '';
export const selectUserLastDateRequest = (state: StoreState) => state.user.date;
export const selectLastRefreshTimestamp = (state: StoreState) => state.user.lastRefreshTimestamp;
export const selectSSOAuthData = (state: StoreState) => state.user.ssoData;
export const selectUserProfile = (state: StoreState) => state.user.profile;

export const selectIfLoginRequestPending = (state: StoreState) => requestPending(state.user.loginRequest.status);
export const selectIfLoginRequestSuccess = (state: StoreState) => requestSuccess(state.user.loginRequest.status);
export const selectIfLoginRequestFailure = (state: StoreState) => requestFailure(state.user.loginRequest.status);
export const selectLoginError = (state: StoreState) => state.user.loginRequest.error;
export function selectIfUnauthorizedLoginError(state: StoreState) {
  const { error } = state.user.loginRequest;
  return isApiError(error) && error.response?.status === 401;
}
export const selectRetryCredentials = (state: StoreState) => state.user.loginRequest.retryCredentials;
export const selectIfRefreshTokenRequestPending = (state: StoreState) =>
  requestPending(state.user.refreshTokenRequest.status);
/** The error of a failed refresh. Null if no refresh has failed, or if it failed before a request was sent. */
export function selectRefreshTokenError(state: StoreState) {
  const { error } = state.user.refreshTokenRequest;
  return isApiError(error) ? error : null;
}
export const selectIfLogoutRequestPending = (state: StoreState) => requestPending(state.user.logoutRequest.status);

export const selectLanguage = (state: StoreState) => state.user.language;
export const selectUsersAppLanguage = (state: StoreState) => state.user.usersAppLanguage;
export const selectAudioLanguage = (state: StoreState) => state.user.audioLanguage;
export const selectSubtitlesLanguage = (state: StoreState) => state.user.subtitlesLanguage;
export const selectLanguageChoices = (state: StoreState) => state.user.languageChoices;
export const selectVideoQuality = (state: StoreState) => state.user.videoQuality;
export const selectIsVideoHintDismissed = (state: StoreState) => state.user.videoHintDismissed;
export const selectUserAudioDescription = (state: StoreState) => state.user.selectedAudioDescription;
export const selectUserSelectedHOH = (state: StoreState) => state.user.selectedHOH;
export const selectWidevineLevel = (state: StoreState) => state.user.widevineLevel;
export const selectCastModalVisibility = (state: StoreState) => state.user.showCastModal;
export const selectSwrveCustomUserProperties = (state: StoreState) =>
  state.user.swrve_custom_user_properties ?? noProperties;
export const selectDeeplinkHandled = (state: StoreState) => state.user.initialDeeplinkHandled;
export const selectUserHasDevModeAvtive = (state: StoreState) => state.user.hasDevMode;
export const selectUserHasPreviewModeActive = (state: StoreState) => state.user.hasPreviewMode;
export const selectUserSelectedEnv = (state: StoreState) => state.user.selectedEnv;
/** Identifies the user, country and environment. The back end can respond differently to each combination. */
export const selectViewer = (state: StoreState) =>
  [selectUserSelectedEnv(state), selectUserCountryCode(state), selectUserData(state)?.userId ?? 'guest'].join(' ');
export const selectCollectLogsActive = (state: StoreState) => state.user.collectLogs;

export const selectUserGetConsents = (state: StoreState) => state.user.consentsRequest.consents;
/** The consents, unless they may be outdated because their service has failed. */
export const selectConfirmedConsents = ({ user: { consentsRequest } }: StoreState) =>
  consentsRequest.areConfirmed ? consentsRequest.consents : undefined;
export const selectUserGetConsentsStatus = (state: StoreState) => state.user.consentsRequest.status;
export const selectChangeConsentsStatus = createSelector(
  (state: StoreState) => state.user.updateConsentsRequest.status,
  (state: StoreState) => state.user.updateConsentsRequest.error,
  (status, error) => ({ status, error }),
);

export const selectMonitoringSystems = (state: StoreState) => state.user.monitoringSystems;
const selectSystemNamed = (systemName: string) =>
  createSelector(selectMonitoringSystems, (systems) => systems.find((system) => system.systemName === systemName));
export const selectMixPanelMonitoringSystem = selectSystemNamed(MIXPANEL_SYSTEM_NAME);
export const selectConvivaMonitoringSystem = selectSystemNamed(CONVIVA_SYSTEM_NAME);
export const selectNPAWMonitoringSystem = selectSystemNamed(NPAW_SYSTEM_NAME);
export const selectDaiSystem = selectSystemNamed(ADINSERT_SYSTEM_NAME);
export const selectMeasurementSystem = selectSystemNamed(MEASUREMENT_SYSTEM_NAME);

export const selectProviderPartners = (state: StoreState) => state.user.partnerStatus.partners;
export const selectStatusForPartner = (partnerId: string) =>
  createSelector(selectProviderPartners, (partners) => partners?.find((p) => p.partnerId === partnerId)?.status);

export const selectPinState = (state: StoreState) => state.user.pinState;
export const selectIsPinBlocked = (state: StoreState) => state.user.pinState.pinBlocked;
