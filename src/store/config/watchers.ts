import { takeLatest } from 'redux-saga/effects';
import { takeLatestForAllCallers } from '../core/takeLatestForViewer';
import * as type from './actions';
import { onGetConfig } from './flows/onGetConfig';
import { onGetLanguages } from './flows/onGetLanguages';
import { onLoadApiConfig } from './flows/onLoadApiConfig';
import { onPreloadConfig } from './flows/onPreloadConfig';
import { onValidateDevMode } from './flows/onValidateDevMode';

export const configWatchers = [
  () => takeLatestForAllCallers(type.GET_CONFIG, onGetConfig),
  () => takeLatest(type.PRELOAD_CONFIG, onPreloadConfig),
  () => takeLatest(type.GET_LANGUAGES, onGetLanguages),
  () => takeLatest(type.VALIDATE_DEV_MODE, onValidateDevMode),
  () => takeLatest(type.LOAD_API_CONFIG, onLoadApiConfig),
];
