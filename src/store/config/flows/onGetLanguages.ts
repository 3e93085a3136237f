import { call, put, select } from 'redux-saga/effects';
import { getTranslationsData } from 'src/services/data-manager/get-translation-data/getTranslationsData';
import { switchLanguage } from 'src/services/locale/translationSetup';
import { selectLanguage } from '../../user/selectors';
import { type getLanguages, getLanguagesFailure, getLanguagesRequest, getLanguagesSuccess } from '../actions';

export function* onGetLanguages({ payload, meta }: ReturnType<typeof getLanguages>) {
  const { languages } = payload;
  if (!languages) return;
  yield put(getLanguagesRequest());
  try {
    yield call(getTranslationsData, languages);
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
