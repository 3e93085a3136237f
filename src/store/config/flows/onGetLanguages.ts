import { call, put, select } from 'redux-saga/effects';
import { configurationKey } from 'src/config/configurationKey';
import type { BuildEnvironment } from 'src/environments/buildSettings';
import { ENV_CONFIG } from 'src/environments/envConfig';
import { getTranslationsData } from 'src/services/data-manager/texts';
import { switchLanguage } from 'src/services/locale/translationSetup';
import { selectLanguage, selectUserSelectedEnv } from '../../user/selectors';
import { type getLanguages, getLanguagesFailure, getLanguagesRequest, getLanguagesSuccess } from '../actions';

export function* onGetLanguages({ payload, meta }: ReturnType<typeof getLanguages>) {
  const { languages } = payload;
  if (!languages) return;
  yield put(getLanguagesRequest());
  try {
    const environment: BuildEnvironment = yield select(selectUserSelectedEnv);
    yield call(getTranslationsData, languages, configurationKey(ENV_CONFIG(environment)));
    // Asked last: the viewer may have chosen another language while the texts were on their way.
    const language: string = yield select(selectLanguage);
    yield call(switchLanguage, language);
    yield put(getLanguagesSuccess());
    meta.onSuccess?.();
  } catch (error) {
    yield put(getLanguagesFailure(error));
    meta.onFailure?.(undefined);
  }
}
