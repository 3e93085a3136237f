import { buildSettings } from 'src/environments/buildSettings';
import { defaultLanguage } from 'src/services/locale/localeConstants';
import { VIDEO_QUALITIES } from 'src/services/locale/videoQualities';
import { withChoice } from 'src/services/profiles/languageChoices';
import { change, injectReducer } from '../core/injectReducer';
import { keepUnchanged } from '../core/keepUnchanged';
import { failed, idle, pending, succeeded } from '../core/requestState';
import { requestFailure } from '../core/requestStatus';
import { RequestStatus } from '../core/types';
import * as type from './actions';
import { MIXPANEL_SYSTEM_NAME } from './selectors';
import type { Credentials, CredentialsRequestState, PinState, UserSlice } from './types';

const openPin: PinState = { blockedUntil: null, pinBlocked: false, numberOfWrongAttempts: 0 };

/** The fields that belong to the signed-in user, with the values that a logout resets them to. */
const noSession = {
  isGuest: false,
  data: null,
  date: null,
  profile: null,
  ssoData: null,
  loginRequest: { ...idle, retryCredentials: undefined },
  refreshTokenRequest: { ...idle, retryCredentials: undefined },
  consentsRequest: { ...idle, consents: undefined },
  updateConsentsRequest: idle,
  monitoringSystemsRequest: idle,
  monitoringSystems: [{ systemName: MIXPANEL_SYSTEM_NAME, enabled: true, attributes: { 'Product Category': 'Guest' } }],
  entitlementTag: '',
  showCastModal: false,
} satisfies Partial<UserSlice>;

const initialState: UserSlice = {
  ...noSession,
  language: defaultLanguage,
  videoQuality: VIDEO_QUALITIES[0],
  videoHintDismissed: false,
  audioLanguage: defaultLanguage,
  subtitlesLanguage: defaultLanguage,
  languageChoices: {},
  usersAppLanguage: {},
  partnerStatus: { ...idle, partners: undefined },
  logoutRequest: { status: RequestStatus.IDLE },
  swrve_custom_user_properties: { last_login_date: '', last_open_date: '', user_selected_country: '' },
  hasDevMode: false,
  hasPreviewMode: false,
  selectedEnv: buildSettings.ENV,
  initialDeeplinkHandled: null,
  selectedHOH: false,
  collectLogs: false,
  selectedAudioDescription: false,
  widevineLevel: null,
  lastRefreshTimestamp: null,
  pinState: openPin,
};

const pendingAfresh: CredentialsRequestState = { ...pending, retryCredentials: undefined };

interface CredentialsFailure {
  error: unknown;
  credentials?: Credentials;
}

const failedWithCredentials = ({ error, credentials }: CredentialsFailure): CredentialsRequestState => ({
  ...failed(error),
  retryCredentials: credentials,
});

export const userReducer = injectReducer<UserSlice>(initialState, {
  [type.LOGIN_AS_GUEST_SUCCESS]: change(({ isGuest, entitlementTag = '', date }) => ({
    isGuest,
    entitlementTag,
    date,
  })),
  [type.LOGIN_REQUEST]: change(() => ({ data: null, loginRequest: pendingAfresh })),
  [type.LOGIN_SUCCESS]: change(({ user, isGuest, date }, { loginRequest }) => ({
    loginRequest: { ...loginRequest, ...succeeded },
    lastRefreshTimestamp: date,
    data: user,
    date,
    isGuest,
  })),
  [type.LOGIN_FAILURE]: change((payload) => ({ loginRequest: failedWithCredentials(payload) })),
  [type.LOGIN_SSO_REQUEST]: change(() => ({ loginRequest: pendingAfresh })),
  [type.LOGIN_SSO_SUCCESS]: change(({ data, isGuest, date }, { loginRequest }) => ({
    loginRequest: { ...loginRequest, ...succeeded },
    lastRefreshTimestamp: date,
    data,
    entitlementTag: data.entitlementTag ?? '',
    date,
    isGuest,
  })),
  [type.LOGIN_SSO_FAILURE]: change((payload) => ({ loginRequest: failedWithCredentials(payload), ssoData: null })),
  [type.SET_SSO_AUTH_DATA]: change(({ ssoData }) => ({ ssoData })),
  [type.REFRESH_TOKEN_REQUEST]: change((_, { refreshTokenRequest }) => ({
    refreshTokenRequest: { ...refreshTokenRequest, ...pending },
  })),
  // The field `entitlementTag` stays as it is. The response to a refresh, which is stored in `data`, contains the tag
  // of the sign-in, which may be out of date.
  [type.REFRESH_TOKEN_SUCCESS]: change(({ data, date }, { refreshTokenRequest }) => ({
    refreshTokenRequest: { ...refreshTokenRequest, ...succeeded },
    lastRefreshTimestamp: date,
    data,
    date,
  })),
  [type.REFRESH_TOKEN_FAILURE]: change((payload) => ({ refreshTokenRequest: failedWithCredentials(payload) })),
  [type.RESET_ERR_REFRESH_TOKEN]: change(() => ({ refreshTokenRequest: noSession.refreshTokenRequest })),
  [type.LOGOUT_REQUEST]: change(() => ({ logoutRequest: { status: RequestStatus.PENDING } })),
  // The array is copied on purpose. A logout stops tracking, and a change of the monitoring systems starts it again for
  // the guest. Only a new array counts as a change.
  [type.LOGOUT_SUCCESS]: change(() => ({ ...noSession, monitoringSystems: [...noSession.monitoringSystems] })),
  [type.LOGOUT_SUCCESS_FINALISED]: change(() => ({ logoutRequest: { status: RequestStatus.IDLE } })),
  // Without a session, `data` must stay null: an object with only the tag would look like a signed-in user.
  [type.SET_USER_ENTITLEMENT_TAG]: change(({ entitlementTag }, { data }) => ({
    entitlementTag,
    data: data && keepUnchanged(data, { ...data, entitlementTag }),
  })),
  [type.CHANGE_PROFILE]: change(({ profile }) => ({ profile })),

  [type.GET_USER_CONSENTS]: change(({ silently }, { consentsRequest }) => ({
    consentsRequest: { ...pending, consents: silently ? consentsRequest.consents : undefined },
  })),
  [type.GET_USER_CONSENTS_SUCCESS]: change(({ consents, areConfirmed }) => ({
    consentsRequest: { ...succeeded, consents, areConfirmed },
  })),
  [type.GET_USER_CONSENTS_SUCCESS_SILENTLY]: change(({ consents, areConfirmed }, { consentsRequest }) => ({
    consentsRequest: { ...consentsRequest, ...succeeded, consents, areConfirmed },
  })),
  [type.GET_USER_CONSENTS_FAILURE]: change(({ error }) => ({ consentsRequest: { ...failed(error), consents: [] } })),
  [type.UPDATE_USER_CONSENTS]: change(() => ({ updateConsentsRequest: pending })),
  // Several answers may be on their way at once. If one of them fails, its error stays until the user has seen it, even
  // if another one succeeds later.
  [type.UPDATE_USER_CONSENTS_SUCCESS]: change(({ consents }, { consentsRequest, updateConsentsRequest }) => ({
    consentsRequest: { ...consentsRequest, consents, areConfirmed: true },
    updateConsentsRequest: requestFailure(updateConsentsRequest.status) ? updateConsentsRequest : succeeded,
  })),
  [type.UPDATE_USER_CONSENTS_FAILURE]: change(({ error }) => ({ updateConsentsRequest: failed(error) })),
  [type.RESET_ERR_USER_CONSENTS]: change(() => ({ updateConsentsRequest: idle })),
  [type.GET_MONITORING_SYSTEMS_REQUEST]: change(() => ({ monitoringSystemsRequest: pending })),
  [type.GET_MONITORING_SYSTEMS_SUCCESS]: change(({ monitoringSystems }) => ({
    monitoringSystems,
    monitoringSystemsRequest: succeeded,
  })),
  [type.GET_MONITORING_SYSTEMS_FAILURE]: change(({ error }) => ({ monitoringSystemsRequest: failed(error) })),
  [type.GET_USER_PARTNER_STATUS_REQUEST]: change(() => ({ partnerStatus: { ...pending, partners: undefined } })),
  [type.GET_USER_PARTNER_STATUS_SUCCESS]: change(({ partnersStatus }) => ({
    partnerStatus: { ...succeeded, partners: partnersStatus },
  })),
  [type.GET_USER_PARTNER_STATUS_FAILURE]: change(({ error }) => ({
    partnerStatus: { ...failed(error), partners: undefined },
  })),

  [type.SET_LANGUAGE]: change(({ language, shouldChangeUserAppLanguage }, { data, usersAppLanguage }) =>
    data?.userId && shouldChangeUserAppLanguage
      ? { language, usersAppLanguage: { ...usersAppLanguage, [data.userId]: language } }
      : { language },
  ),
  [type.SET_AUDIO_LANGUAGE]: change(({ audioLanguage, chosenFor }, { languageChoices }) => ({
    audioLanguage,
    ...(chosenFor && { languageChoices: withChoice(languageChoices, chosenFor, 'audioLanguage', audioLanguage) }),
  })),
  [type.SET_SUBTITLES_LANGUAGE]: change(({ subtitlesLanguage, chosenFor }, { languageChoices }) => ({
    subtitlesLanguage,
    ...(chosenFor && {
      languageChoices: withChoice(languageChoices, chosenFor, 'subtitleLanguage', subtitlesLanguage),
    }),
  })),
  [type.SET_VIDEO_QUALITY]: change(({ videoQuality }) => ({ videoQuality })),
  [type.SET_VIDEO_HINT_DISMISSED]: change(() => ({ videoHintDismissed: true })),
  [type.SET_USER_AUDIO_DESCRIPTION]: change(({ enabled }) => ({ selectedAudioDescription: enabled })),
  [type.SET_USER_SELECTED_HOH]: change(({ enabled }) => ({ selectedHOH: enabled })),
  [type.SET_WIDEVINE_LEVEL]: change(({ level }) => ({ widevineLevel: level })),
  [type.SHOW_CAST_MODAL]: change(() => ({ showCastModal: true })),
  [type.HIDE_CAST_MODAL]: change(() => ({ showCastModal: false })),
  [type.SWRVE_UPDATE_USER_PROEPRIES]: change(({ properties }, { swrve_custom_user_properties }) => ({
    swrve_custom_user_properties: { ...swrve_custom_user_properties, ...properties },
  })),
  [type.SET_INITIAL_DEEPLINK_HANDLED]: change(({ link }) => ({ initialDeeplinkHandled: link })),
  [type.SET_USER_DEV_MODE]: change(({ active }) => ({
    hasDevMode: active,
    hasPreviewMode: false,
    selectedEnv: buildSettings.ENV,
  })),
  [type.SET_USER_PREVIEW_MODE]: change(({ active }) => ({ hasPreviewMode: active })),
  [type.SET_USER_SELECTED_ENV]: change(({ env }) => ({ selectedEnv: env })),
  [type.SET_COLLECT_LOGS_ACTIVE]: change(({ active }) => ({ collectLogs: active })),

  [type.INCREMENT_WRONG_PIN_ATTEMPTS]: change((_, { pinState }) => ({
    pinState: { ...pinState, numberOfWrongAttempts: pinState.numberOfWrongAttempts + 1 },
  })),
  [type.BLOCK_PIN]: change(({ blockedUntil }, { pinState }) => ({
    pinState: { ...pinState, blockedUntil, pinBlocked: true },
  })),
  [type.UNBLOCK_PIN]: change(() => ({ pinState: openPin })),
});
