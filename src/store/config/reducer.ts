import type { AppConfiguration } from 'src/config/types';
import { buildEnvConfiguration } from 'src/environments/buildSettings';
import { injectReducer } from '../core/injectReducer';
import { keepUnchanged } from '../core/keepUnchanged';
import { type RequestState, RequestStatus } from '../core/types';
import { SET_USER_PREVIEW_MODE } from '../user/actions';
import * as type from './actions';
import type { ConfigSlice } from './types';

const idle: RequestState = { status: RequestStatus.IDLE, error: null };

const initialState: ConfigSlice = {
  isLocalEnv: false,
  getConfigRequest: idle,
  featureControl: {},
  api: {},
  app: {},
  content: {},
  layout: {},
  languages: [],
  streams: {},
  lastUpdate: undefined,
  updatedConfigAvailable: false,
  getLanguagesRequest: idle,
  ccLibVersion: undefined,
  hasDevMode: false,
  isDevModeActive: false,
  devModeError: undefined,
  previewMode: false,
  envConfiguration: buildEnvConfiguration,
  userProfiles: undefined,
  contentRatings: undefined,
  allowedWrongAttempts: undefined,
  wrongAttemptsLockDuration: undefined,
};

const loadedSections = (config: AppConfiguration) => ({
  isLocalEnv: config.is_local_environment,
  featureControl: config.feature_control,
  api: config.api_config,
  app: config.app_config,
  content: config.content_config,
  layout: config.layout_config,
  streams: config.streams,
  languages: config.languages,
  lastUpdate: config.lastUpdate,
  envConfiguration: config.envConfiguration,
  userProfiles: config.userProfiles,
  contentRatings: config.contentRatings,
  allowedWrongAttempts: config.allowedWrongAttempts,
  wrongAttemptsLockDuration: config.wrongAttemptsLockDuration,
});

export const configReducer = injectReducer<ConfigSlice>(initialState, {
  [type.GET_CONFIG_REQUEST]: (state) => ({
    ...state,
    getConfigRequest: { status: RequestStatus.PENDING, error: null },
  }),
  [type.GET_CONFIG_SUCCESS]: (state, { payload }) => ({
    ...state,
    ...keepUnchanged(state, loadedSections(payload.config)),
    updatedConfigAvailable: false,
    getConfigRequest: { status: RequestStatus.SUCCESS, error: null },
  }),
  [type.GET_CONFIG_FAILURE]: (state, { payload }) => ({
    ...state,
    getConfigRequest: { status: RequestStatus.FAILURE, error: payload.error },
  }),
  [type.PRELOAD_CONFIG_SUCCESS]: (state, { payload }) => ({
    ...state,
    lastUpdate: payload.lastUpdate,
    updatedConfigAvailable: payload.updatedConfigAvailable,
  }),
  [type.GET_LANGUAGES_SUCCESS]: (state) => ({
    ...state,
    getLanguagesRequest: { ...state.getLanguagesRequest, status: RequestStatus.SUCCESS },
  }),
  [type.GET_LANGUAGES_FAILURE]: (state, { payload }) => ({
    ...state,
    getLanguagesRequest: { status: RequestStatus.FAILURE, error: payload.error },
  }),
  [type.SET_CC_LIB_VERSION]: (state, { payload }) => ({ ...state, ccLibVersion: payload.version }),
  [type.SET_CC_DEV_MODE]: (state, { payload }) => ({ ...state, hasDevMode: payload.enabledForCC }),
  // The next load brings the record of the environment that the developer chose.
  [type.SET_DEV_MODE_ACTIVE]: (state, { payload }) => ({
    ...state,
    isDevModeActive: payload.active,
    envConfiguration: buildEnvConfiguration,
  }),
  [type.SET_DEV_MODE_ACTIVE_ERROR]: (state, { payload }) => ({ ...state, devModeError: payload.error }),
  [type.LOAD_API_CONFIG_SUCCESS]: (state, { payload }) => ({ ...state, api: { ...state.api, ...payload.apiConfig } }),
  [SET_USER_PREVIEW_MODE]: (state, { payload }) => ({ ...state, previewMode: payload.active }),
});
