import { call, put, select } from 'redux-saga/effects';
import { configurationKey } from 'src/config/configurationKey';
import type { BuildEnvironment } from 'src/environments/buildSettings';
import { ENV_CONFIG } from 'src/environments/envConfig';
import { getTranslationsData } from 'src/services/data-manager/texts';
import { switchLanguage } from 'src/services/locale/translationSetup';
import { retryLater } from 'src/services/responseCache/retryLater';
import { store } from '../../core/store';
import { selectLanguage, selectUserSelectedEnv } from '../../user/selectors';
import { getLanguages, getLanguagesFailure, getLanguagesRequest, getLanguagesSuccess } from '../actions';

export function* onGetLanguages({ payload, meta }: ReturnType<typeof getLanguages>) {
  const { languages } = payload;
  if (!languages) return;
  yield put(getLanguagesRequest());
  try {
    const environment: BuildEnvironment = yield select(selectUserSelectedEnv);
    const areAllLoaded: boolean = yield call(getTranslationsData, languages, configurationKey(ENV_CONFIG(environment)));
    if (!areAllLoaded) retryLater('texts', () => store.dispatch(getLanguages({ languages })));
    // Read only now, because the viewer may have chosen another language during the download.
    const language: string = yield select(selectLanguage);
    yield call(switchLanguage, language);
    yield put(getLanguagesSuccess());
    meta.onSuccess?.();
  } catch (error) {
    yield put(getLanguagesFailure(error));
    meta.onFailure?.(undefined);
  }
}
