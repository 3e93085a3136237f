import type { AppConfiguration } from 'src/config/types';
import { buildEnvConfiguration } from 'src/environments/buildSettings';
import { change, injectReducer } from '../core/injectReducer';
import { keepUnchanged } from '../core/keepUnchanged';
import { failed, idle, pending, succeeded } from '../core/requestState';
import { RequestStatus } from '../core/types';
import { SET_USER_PREVIEW_MODE } from '../user/actions';
import * as type from './actions';
import type { ConfigSlice } from './types';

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
  [type.GET_CONFIG_REQUEST]: change(() => ({ getConfigRequest: pending })),
  [type.GET_CONFIG_SUCCESS]: change(({ config }, state) => ({
    ...keepUnchanged(state, loadedSections(config)),
    updatedConfigAvailable: false,
    getConfigRequest: succeeded,
  })),
  [type.GET_CONFIG_FAILURE]: change(({ error }) => ({ getConfigRequest: failed(error) })),
  [type.PRELOAD_CONFIG_SUCCESS]: change(({ lastUpdate, updatedConfigAvailable }) => ({
    lastUpdate,
    updatedConfigAvailable,
  })),
  [type.GET_LANGUAGES_SUCCESS]: change((_, { getLanguagesRequest }) => ({
    getLanguagesRequest: { ...getLanguagesRequest, status: RequestStatus.SUCCESS },
  })),
  [type.GET_LANGUAGES_FAILURE]: change(({ error }) => ({ getLanguagesRequest: failed(error) })),
  [type.SET_CC_LIB_VERSION]: change(({ version }) => ({ ccLibVersion: version })),
  [type.SET_CC_DEV_MODE]: change(({ enabledForCC }) => ({ hasDevMode: enabledForCC })),
  // When developer mode is switched on or off, the settings of the build's own environment apply. If the developer
  // chooses another environment, its settings are stored with the next configuration that loads.
  [type.SET_DEV_MODE_ACTIVE]: change(({ active }) => ({
    isDevModeActive: active,
    envConfiguration: buildEnvConfiguration,
  })),
  [type.SET_DEV_MODE_ACTIVE_ERROR]: change(({ error }) => ({ devModeError: error })),
  [type.LOAD_API_CONFIG_SUCCESS]: change(({ apiConfig }, { api }) => ({ api: { ...api, ...apiConfig } })),
  [SET_USER_PREVIEW_MODE]: change(({ active }) => ({ previewMode: active })),
});
