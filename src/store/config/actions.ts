import type { ApiConfig, AppConfiguration, CcLanguage } from 'src/config/types';
import type { ActionMeta } from '../core/types';
import type { GetConfigPayload } from './types';

export const GET_CONFIG = 'config::GET_CONFIG' as const;
export const GET_CONFIG_REQUEST = 'config::GET_CONFIG_REQUEST' as const;
export const GET_CONFIG_SUCCESS = 'config::GET_CONFIG_SUCCESS' as const;
export const GET_CONFIG_FAILURE = 'config::GET_CONFIG_FAILURE' as const;
export const PRELOAD_CONFIG = 'config::PRELOAD_CONFIG' as const;
export const PRELOAD_CONFIG_REQUEST = 'config::PRELOAD_CONFIG_REQUEST' as const;
export const PRELOAD_CONFIG_SUCCESS = 'config::PRELOAD_CONFIG_SUCCESS' as const;
export const PRELOAD_CONFIG_FAILURE = 'config::PRELOAD_CONFIG_FAILURE' as const;
export const GET_LANGUAGES = 'config::GET_LANGUAGES' as const;
export const GET_LANGUAGES_REQUEST = 'config::GET_LANGUAGES_REQUEST' as const;
export const GET_LANGUAGES_SUCCESS = 'config::GET_LANGUAGES_SUCCESS' as const;
export const GET_LANGUAGES_FAILURE = 'config::GET_LANGUAGES_FAILURE' as const;
export const SET_CC_LIB_VERSION = 'config::SET_CC_LIB_VERSION' as const;
export const SET_CC_DEV_MODE = 'config::SET_CC_DEV_MODE' as const;
export const VALIDATE_DEV_MODE = 'config::VALIDATE_DEV_MODE' as const;
export const SET_DEV_MODE_ACTIVE = 'config::SET_DEV_MODE_ACTIVE' as const;
export const SET_DEV_MODE_ACTIVE_ERROR = 'config::SET_DEV_MODE_ACTIVE_ERROR' as const;
export const LOAD_API_CONFIG = 'config::LOAD_API_CONFIG' as const;
export const LOAD_API_CONFIG_SUCCESS = 'config::LOAD_API_CONFIG_SUCCESS' as const;

export const getConfig = (
  { isGuest, applyNewConditions }: GetConfigPayload,
  meta: ActionMeta<AppConfiguration> = {},
) => ({ type: GET_CONFIG, payload: { isGuest, applyNewConditions }, meta });
export const getConfigRequest = () => ({ type: GET_CONFIG_REQUEST });
export const getConfigSuccess = (config: AppConfiguration) => ({ type: GET_CONFIG_SUCCESS, payload: { config } });
export const getConfigFailure = (error: unknown) => ({ type: GET_CONFIG_FAILURE, payload: { error } });

export const preloadConfig = () => ({ type: PRELOAD_CONFIG });
export const preloadConfigRequest = () => ({ type: PRELOAD_CONFIG_REQUEST });
export const preloadConfigSuccess = (lastUpdate: number, updatedConfigAvailable: boolean) => ({
  type: PRELOAD_CONFIG_SUCCESS,
  payload: { lastUpdate, updatedConfigAvailable },
});
export const preloadConfigFailure = (error: unknown) => ({ type: PRELOAD_CONFIG_FAILURE, payload: { error } });

export const getLanguages = (payload: { languages?: CcLanguage[] }, meta: ActionMeta<void> = {}) => ({
  type: GET_LANGUAGES,
  payload,
  meta,
});
export const getLanguagesRequest = () => ({ type: GET_LANGUAGES_REQUEST });
export const getLanguagesSuccess = () => ({ type: GET_LANGUAGES_SUCCESS });
export const getLanguagesFailure = (error: unknown) => ({ type: GET_LANGUAGES_FAILURE, payload: { error } });

export const setCcLibVersion = (version: string) => ({ type: SET_CC_LIB_VERSION, payload: { version } });
export const setCCDevMode = (enabledForCC: boolean) => ({ type: SET_CC_DEV_MODE, payload: { enabledForCC } });
export const validateDevMode = (password: string) => ({ type: VALIDATE_DEV_MODE, payload: { password } });
export const setDevModeActive = (active: boolean) => ({ type: SET_DEV_MODE_ACTIVE, payload: { active } });
export const setDevModeActiveError = (error?: string) => ({ type: SET_DEV_MODE_ACTIVE_ERROR, payload: { error } });

export const loadApiConfig = (isGuest = false) => ({ type: LOAD_API_CONFIG, payload: { isGuest } });
export const loadApiConfigSuccess = (apiConfig: Partial<ApiConfig>) => ({
  type: LOAD_API_CONFIG_SUCCESS,
  payload: { apiConfig },
});
