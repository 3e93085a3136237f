/*
 * Defines the actions through which the app asks for, or reports, a change to the user's session,
 * consents, partner status, preferences and PIN lock. The creators are plain functions that pair a
 * type constant with its payload and touch no state themselves; reducers and sagas react to the
 * type. Work that can fail comes as a family: a trigger, then in many cases a REQUEST, then
 * SUCCESS or FAILURE. Flows derive their parameter types from the creators, as
 * `onChangeUserConsents` does with `ReturnType`, so a changed payload shows up there as a type
 * error.
 */
import type { BuildEnvironment } from 'src/environments/buildSettings';
import type { ConsentAnswer, UserConsent } from 'src/services/data-manager/consents';
import type { MonitoringSystem } from 'src/services/data-manager/monitoringSystems';
import type { PartnerStatus } from 'src/services/data-manager/partners';
import type { SsoData, UserData } from 'src/services/data-manager/session';
import type { VideoQuality } from 'src/services/locale/videoQualities';
import type { Profile } from 'src/services/profiles/profileTypes';
import type { ActionMeta } from '../core/types';
import type { Credentials, LegacyProfile, SwrveUserProperties } from './types';

/**
 * Without `as const`, the `type` of a creator's result would widen to `string`, and a check on it
 * would no longer narrow an action to its own payload. Redux compares the string and not the
 * constant's name, so the values must stay distinct.
 */
export const LOGIN_AS_GUEST = 'user::LOGIN_AS_GUEST' as const;
export const LOGIN_AS_GUEST_SUCCESS = 'user::LOGIN_AS_GUEST_SUCCESS' as const;
export const LOGIN_WITH_CREDENTIALS = 'user::LOGIN_WITH_CREDENTIALS' as const;
export const LOGIN_REQUEST = 'user::LOGIN_REQUEST' as const;
export const LOGIN_SUCCESS = 'user::LOGIN_SUCCESS' as const;
export const LOGIN_FAILURE = 'user::LOGIN_FAILURE' as const;
export const LOGIN_WITH_SSO = 'user::LOGIN_WITH_SSO' as const;
export const LOGIN_SSO_REQUEST = 'user::LOGIN_SSO_REQUEST' as const;
export const LOGIN_SSO_SUCCESS = 'user::LOGIN_SSO_SUCCESS' as const;
export const LOGIN_SSO_FAILURE = 'user::LOGIN_SSO_FAILURE' as const;
export const SET_SSO_AUTH_DATA = 'user::SET_SSO_AUTH_DATA' as const;
/**
 * To set `skipLoadCC`, a caller has to fill in the two parameters before it as well, as in
 * `handleRefreshToken(true, {}, true)`. If it is left out, the payload holds undefined, which
 * counts as false.
 */
export const REFRESH_TOKEN = 'user::REFRESH_TOKEN' as const;
export const REFRESH_TOKEN_REQUEST = 'user::REFRESH_TOKEN_REQUEST' as const;
export const REFRESH_TOKEN_SUCCESS = 'user::REFRESH_TOKEN_SUCCESS' as const;
export const REFRESH_TOKEN_FAILURE = 'user::REFRESH_TOKEN_FAILURE' as const;
export const RESET_ERR_REFRESH_TOKEN = 'user::RESET_ERR_REFRESH_TOKEN' as const;
/**
 * The payload holds the navigation object itself, including its `reset` method, so this action
 * doesn't survive a conversion to JSON and back.
 */
export const LOGOUT = 'user::LOGOUT' as const;
export const LOGOUT_REQUEST = 'user::LOGOUT_REQUEST' as const;
export const LOGOUT_SUCCESS = 'user::LOGOUT_SUCCESS' as const;
export const LOGOUT_SUCCESS_FINALISED = 'user::LOGOUT_SUCCESS_FINALISED' as const;
export const SET_USER_ENTITLEMENT_TAG = 'user::SET_USER_ENTITLEMENT_TAG' as const;
export const CHANGE_PROFILE = 'user::CHANGE_PROFILE' as const;

export const GET_USER_CONSENTS = 'user::GET_USER_CONSENTS' as const;
export const GET_USER_CONSENTS_SUCCESS = 'user::GET_USER_CONSENTS_SUCCESS' as const;
/**
 * Has the same payload as GET_USER_CONSENTS_SUCCESS, so only the type tells a handler that the
 * consents were loaded silently. A reducer that is to store both results has to list both types.
 */
export const GET_USER_CONSENTS_SUCCESS_SILENTLY = 'user::GET_USER_CONSENTS_SUCCESS_SILENTLY' as const;
export const GET_USER_CONSENTS_FAILURE = 'user::GET_USER_CONSENTS_FAILURE' as const;
export const UPDATE_USER_CONSENTS = 'user::UPDATE_USER_CONSENTS' as const;
export const UPDATE_USER_CONSENTS_SUCCESS = 'user::UPDATE_USER_CONSENTS_SUCCESS' as const;
export const UPDATE_USER_CONSENTS_FAILURE = 'user::UPDATE_USER_CONSENTS_FAILURE' as const;
export const RESET_ERR_USER_CONSENTS = 'user::RESET_ERR_USER_CONSENTS' as const;
export const GET_MONITORING_SYSTEMS = 'user::GET_MONITORING_SYSTEMS' as const;
export const GET_MONITORING_SYSTEMS_REQUEST = 'user::GET_MONITORING_SYSTEMS_REQUEST' as const;
export const GET_MONITORING_SYSTEMS_SUCCESS = 'user::GET_MONITORING_SYSTEMS_SUCCESS' as const;
export const GET_MONITORING_SYSTEMS_FAILURE = 'user::GET_MONITORING_SYSTEMS_FAILURE' as const;
/**
 * `getPartnerStatus()` leaves the payload undefined, whereas `getUserConsents()` fills in `{
 * silently: false }`. A handler of this type must therefore allow for a missing payload before it
 * reads `silently`.
 */
export const GET_USER_PARTNER_STATUS = 'user::GET_USER_PARTNER_STATUS' as const;
export const GET_USER_PARTNER_STATUS_REQUEST = 'user::GET_USER_PARTNER_STATUS_REQUEST' as const;
export const GET_USER_PARTNER_STATUS_SUCCESS = 'user::GET_USER_PARTNER_STATUS_SUCCESS' as const;
export const GET_USER_PARTNER_STATUS_FAILURE = 'user::GET_USER_PARTNER_STATUS_FAILURE' as const;

export const SET_APP_LANGUAGE = 'user::SET_APP_LANGUAGE' as const;
export const SET_LANGUAGE = 'user::SET_LANGUAGE' as const;
export const SET_AUDIO_LANGUAGE = 'user::SET_AUDIO_LANGUAGE' as const;
export const SET_SUBTITLES_LANGUAGE = 'user::SET_SUBTITLES_LANGUAGE' as const;
export const SET_VIDEO_QUALITY = 'user::SET_VIDEO_QUALITY' as const;
export const SET_VIDEO_HINT_DISMISSED = 'user::SET_VIDEO_HINT_DISMISSED' as const;
export const SET_USER_AUDIO_DESCRIPTION = 'user::SET_USER_AUDIO_DESCRIPTION' as const;
export const SET_USER_SELECTED_HOH = 'user::SET_USER_SELECTED_HOH' as const;
export const SET_WIDEVINE_LEVEL = 'user::SET_WIDEVINE_LEVEL' as const;
export const SHOW_CAST_MODAL = 'user::SHOW_CAST_MODAL' as const;
export const HIDE_CAST_MODAL = 'user::HIDE_CAST_MODAL' as const;
export const SWRVE_UPDATE_USER_PROEPRIES = 'user::SWRVE_UPDATE_USER_PROEPRIES' as const;
export const SET_INITIAL_DEEPLINK_HANDLED = 'user::SET_INITIAL_DEEPLINK_HANDLED' as const;
export const SET_USER_DEV_MODE = 'user::SET_USER_DEV_MODE' as const;
export const SET_USER_PREVIEW_MODE = 'user::SET_USER_PREVIEW_MODE' as const;
export const SET_USER_SELECTED_ENV = 'user::SET_USER_SELECTED_ENV' as const;
export const SET_COLLECT_LOGS_ACTIVE = 'user::SET_COLLECT_LOGS_ACTIVE' as const;

export const INCREMENT_PIN_ATTEMPTS = 'user::INCREMENT_PIN_ATTEMPTS' as const;
export const INCREMENT_WRONG_PIN_ATTEMPTS = 'user::INCREMENT_WRONG_PIN_ATTEMPTS' as const;
export const BLOCK_PIN = 'user::BLOCK_PIN' as const;
export const UNBLOCK_PIN = 'user::UNBLOCK_PIN' as const;

/**
 * The part of a screen's navigation object that a logout uses. The object may also belong to a screen in a tab. A
 * logout opens a start-up screen, which only the root stack has, so React Navigation passes the reset on to the root
 * stack.
 */
export interface ResettableNavigation {
  /**
   * `index` is the zero-based position in `routes` of the screen that is shown, and the routes
   * before it form the history behind it. With `{ index: 0, routes: [{ name: 'A' }] }`, A is the
   * only screen, so there is nothing to go back to.
   */
  reset(state: { index: number; routes: { name: string; params?: object }[] }): void;
}

// Signing in, the session and signing out

export const loginAsGuest = (meta: ActionMeta = {}) => ({ type: LOGIN_AS_GUEST, meta });
/**
 * The time, in milliseconds since 1970, is read here and not in a reducer, which has to give the
 * same result whenever it gets the same action. Two calls with equal arguments can thus differ in
 * `date`, which matters to a test that compares whole actions. An omitted tag stays undefined in
 * the payload.
 */
export const loginAsGuestSuccess = (isGuest: boolean, entitlementTag?: string) => ({
  type: LOGIN_AS_GUEST_SUCCESS,
  payload: { isGuest, entitlementTag, date: Date.now() },
});
/**
 * An omitted `meta` becomes an empty object, so a flow can read its fields without first testing
 * whether `meta` itself is there.
 */
export const loginWithCredentials = (email: string, password: string, meta: ActionMeta = {}) => ({
  type: LOGIN_WITH_CREDENTIALS,
  payload: { email, password },
  meta,
});
export const loginRequest = () => ({ type: LOGIN_REQUEST });
/**
 * Unless the caller says otherwise, this reports a user who isn't a guest. `startStore` signs in
 * its test user with this action alone, without a request to the back end.
 */
export const loginSuccess = (user: UserData, isGuest = false) => ({
  type: LOGIN_SUCCESS,
  payload: { user, isGuest, date: Date.now() },
});
/**
 * `error` is unknown because a catch clause can receive whatever was thrown; a handler has to
 * narrow it before it reads a message or a status.
 */
export const loginFailure = (error: unknown, credentials?: Credentials) => ({
  type: LOGIN_FAILURE,
  payload: { error, credentials },
});
export const loginWithSSO = (meta: ActionMeta = {}) => ({ type: LOGIN_WITH_SSO, meta });
export const loginSsoRequest = () => ({ type: LOGIN_SSO_REQUEST });
/**
 * The user is under `data` here but under `user` in `loginSuccess`. A reducer that treats both
 * sign-ins alike still has to read a different key for each.
 */
export const loginSsoSuccess = (data: UserData, isGuest = false) => ({
  type: LOGIN_SSO_SUCCESS,
  payload: { data, isGuest, date: Date.now() },
});
export const loginSsoFailure = (error: unknown, credentials?: Credentials) => ({
  type: LOGIN_SSO_FAILURE,
  payload: { error, credentials },
});
/**
 * Null is accepted as well, so a handler must not read fields of `ssoData` unchecked.
 */
export const setSsoAuthData = (ssoData: SsoData | null) => ({ type: SET_SSO_AUTH_DATA, payload: { ssoData } });

/**
 * Renews the session, then loads the configuration again. If `configLoadNeeded` is false, only its display conditions
 * are evaluated again. With `skipLoadCC`, the configuration stays as it is.
 */
export const handleRefreshToken = (configLoadNeeded = true, meta: ActionMeta<UserData> = {}, skipLoadCC?: boolean) => ({
  type: REFRESH_TOKEN,
  payload: { configLoadNeeded, skipLoadCC },
  meta,
});
export const refreshTokenRequest = () => ({ type: REFRESH_TOKEN_REQUEST });
/**
 * Unlike the sign-in actions, this carries no `isGuest`. A handler that needs to know whether the
 * session is a guest's has to take that from the state.
 */
export const refreshTokenSuccess = (data: UserData) => ({
  type: REFRESH_TOKEN_SUCCESS,
  payload: { data, date: Date.now() },
});
/**
 * Clears the error of a failed refresh. Dispatch this after a failure that doesn't end the session, such as a lost
 * connection.
 */
export const resetErrorRefreshToken = () => ({ type: RESET_ERR_REFRESH_TOKEN });
export const refreshTokenFailure = (error: unknown, credentials?: Credentials) => ({
  type: REFRESH_TOKEN_FAILURE,
  payload: { error, credentials },
});

/**
 * Signs out. Without `navigation`, the caller opens the next screen itself. `isAuthError` keeps the app language,
 * `resetApp` restarts at the splash screen, and `skipLogoutRequest` sends no request to the back end.
 */
export const logout = (
  navigation?: ResettableNavigation,
  isAuthError?: boolean,
  resetApp?: boolean,
  skipLogoutRequest?: boolean,
) => ({ type: LOGOUT, payload: { navigation, isAuthError, resetApp, skipLogoutRequest } });
export const logoutRequest = () => ({ type: LOGOUT_REQUEST });
/**
 * This and `logoutSuccessFinalised` differ only in their type. Neither says who was signed in, so
 * a handler that needs the user must read it from the state while it is still there.
 */
export const logoutSuccess = () => ({ type: LOGOUT_SUCCESS });
export const logoutSuccessFinalised = () => ({ type: LOGOUT_SUCCESS_FINALISED });
/**
 * Sets the tag on its own, whereas `loginAsGuestSuccess` can bring one along with the sign-in.
 */
export const setEntitlementTag = (entitlementTag: string) => ({
  type: SET_USER_ENTITLEMENT_TAG,
  payload: { entitlementTag },
});
/**
 * Null is a valid payload, so handlers have to cope with it, although `onChangeProfile` dispatches
 * this only with a profile that it found.
 */
export const changeProfile = (profile: LegacyProfile | null) => ({ type: CHANGE_PROFILE, payload: { profile } });

// Consents, monitoring systems and partners

export const getUserConsents = ({ silently }: { silently: boolean } = { silently: false }) => ({
  type: GET_USER_CONSENTS,
  payload: { silently },
});
/**
 * The consents count as confirmed unless the caller passes false.
 */
export const getUserConsentsSuccess = (consents: UserConsent[], areConfirmed = true) => ({
  type: GET_USER_CONSENTS_SUCCESS,
  payload: { consents, areConfirmed },
});
export const getUserConsentsSuccessSilently = (consents: UserConsent[], areConfirmed = true) => ({
  type: GET_USER_CONSENTS_SUCCESS_SILENTLY,
  payload: { consents, areConfirmed },
});
export const getUserConsentsFailure = (error: unknown) => ({ type: GET_USER_CONSENTS_FAILURE, payload: { error } });
/**
 * Takes the user's answers and not complete consents. `onChangeUserConsents` sends them to the
 * back end, then merges them into the loaded list.
 */
export const updateUserConsents = (consents: ConsentAnswer[]) => ({
  type: UPDATE_USER_CONSENTS,
  payload: { consents },
});
/**
 * `consents` is undefined if the answers were saved before a list had been loaded, as there was
 * nothing to merge them into. A reducer must take that as "saved, list unknown" and not as an
 * empty list.
 */
export const updateUserConsentsSuccess = (consents?: UserConsent[]) => ({
  type: UPDATE_USER_CONSENTS_SUCCESS,
  payload: { consents },
});
export const updateUserConsentsFailure = (error: unknown) => ({
  type: UPDATE_USER_CONSENTS_FAILURE,
  payload: { error },
});
export const resetErrorStateSetConsents = () => ({ type: RESET_ERR_USER_CONSENTS });
/**
 * Besides other uses, this has to follow a change of consents, because they decide which systems
 * are allowed; `onChangeUserConsents` dispatches it after a successful save.
 */
export const getMonitoringSystems = () => ({ type: GET_MONITORING_SYSTEMS });
export const getMonitoringSystemsRequest = () => ({ type: GET_MONITORING_SYSTEMS_REQUEST });
export const getMonitoringSystemsSuccess = (monitoringSystems: MonitoringSystem[]) => ({
  type: GET_MONITORING_SYSTEMS_SUCCESS,
  payload: { monitoringSystems },
});
export const getMonitoringSystemsFailure = (error: unknown) => ({
  type: GET_MONITORING_SYSTEMS_FAILURE,
  payload: { error },
});
/** With `silently`, the known status stays until there is a new one, also if the request fails. */
export const getPartnerStatus = (payload?: { silently: boolean }) => ({ type: GET_USER_PARTNER_STATUS, payload });
export const getPartnerStatusRequest = () => ({ type: GET_USER_PARTNER_STATUS_REQUEST });
export const getPartnerStatusSuccess = (partnersStatus: PartnerStatus[]) => ({
  type: GET_USER_PARTNER_STATUS_SUCCESS,
  payload: { partnersStatus },
});
export const getPartnerStatusFailure = (error: unknown) => ({
  type: GET_USER_PARTNER_STATUS_FAILURE,
  payload: { error },
});

// Preferences, one-off flags and developer switches

/** Switches the whole app to a language; `setLanguage` only stores which one it is. */
export const setAppLanguage = (language: string) => ({ type: SET_APP_LANGUAGE, payload: { language } });
/**
 * `setLanguage('no')` sends `shouldChangeUserAppLanguage: true`; pass false explicitly for the
 * other case.
 */
export const setLanguage = (language: string, shouldChangeUserAppLanguage = true) => ({
  type: SET_LANGUAGE,
  payload: { language, shouldChangeUserAppLanguage },
});
/** If the language is that of a profile, pass the profile. The language then comes back with it, also after a restart. */
export const setAudioLanguage = (audioLanguage: string, chosenFor?: Profile) => ({
  type: SET_AUDIO_LANGUAGE,
  payload: { audioLanguage, chosenFor },
});
/** "off" means no subtitles. Pass the profile as for `setAudioLanguage`. */
export const setSubtitlesLanguage = (subtitlesLanguage: string, chosenFor?: Profile) => ({
  type: SET_SUBTITLES_LANGUAGE,
  payload: { subtitlesLanguage, chosenFor },
});
export const setVideoQuality = (videoQuality: VideoQuality) => ({ type: SET_VIDEO_QUALITY, payload: { videoQuality } });
/**
 * Carries no flag, so it can only report that the hint was dismissed, not bring the hint back.
 */
export const setVideoHintDismissed = () => ({ type: SET_VIDEO_HINT_DISMISSED });
export const setUserAudioDescription = (enabled: boolean) => ({
  type: SET_USER_AUDIO_DESCRIPTION,
  payload: { enabled },
});
export const setUserSelectedHOH = (enabled: boolean) => ({ type: SET_USER_SELECTED_HOH, payload: { enabled } });
export const setWidevineLevel = (level: string | null) => ({ type: SET_WIDEVINE_LEVEL, payload: { level } });
export const showCastModal = () => ({ type: SHOW_CAST_MODAL });
export const hideCastModal = () => ({ type: HIDE_CAST_MODAL });
export const updateSwrveUserProperties = (properties: SwrveUserProperties) => ({
  type: SWRVE_UPDATE_USER_PROEPRIES,
  payload: { properties },
});
/**
 * Records which link was handled, not just that one was; null is allowed too.
 */
export const setInitialDeeplinkHandled = (link: string | null) => ({
  type: SET_INITIAL_DEEPLINK_HANDLED,
  payload: { link },
});
/**
 * Carries the wanted value and isn't a toggle, so dispatching it twice with true asks for the same
 * state both times. The other switches that take `active` or `enabled` work the same way.
 */
export const setUserDevModeActive = (active: boolean) => ({ type: SET_USER_DEV_MODE, payload: { active } });
export const setUserPreviewModeAvtive = (active: boolean) => ({ type: SET_USER_PREVIEW_MODE, payload: { active } });
export const setUserSelectedEnv = (env: BuildEnvironment) => ({ type: SET_USER_SELECTED_ENV, payload: { env } });
export const setCollectLogsActive = (active: boolean) => ({ type: SET_COLLECT_LOGS_ACTIVE, payload: { active } });

// The PIN's lock

/** Dispatch this after a wrong PIN. It counts the attempt, or blocks the PIN if that was the last one allowed. */
export const incrementPinAttempts = () => ({ type: INCREMENT_PIN_ATTEMPTS });
/**
 * Has a type of its own, so a handler that listens for INCREMENT_PIN_ATTEMPTS doesn't react to it.
 */
export const incrementWrongPinAttempts = () => ({ type: INCREMENT_WRONG_PIN_ATTEMPTS });
/**
 * The caller works out when the block ends; the number is passed on unchecked, and there is no
 * default.
 */
export const blockPin = (blockedUntil: number) => ({ type: BLOCK_PIN, payload: { blockedUntil } });
export const unblockPin = () => ({ type: UNBLOCK_PIN });
