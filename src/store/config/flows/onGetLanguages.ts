import { call, put, select } from 'redux-saga/effects';
import { getTranslationsData } from 'src/services/data-manager/get-translation-data/getTranslationsData';
import { selectLanguage } from '../../user/selectors';
import { type getLanguages, getLanguagesFailure, getLanguagesRequest, getLanguagesSuccess } from '../actions';

export function* onGetLanguages({ payload, meta }: ReturnType<typeof getLanguages>) {
  const { languages } = payload;
  if (!languages) return;
  yield put(getLanguagesRequest());
  try {
    const currentLanguage: string = yield select(selectLanguage);
    yield call(getTranslationsData, { languages, currentLanguage });
    yield put(getLanguagesSuccess());
    meta.onSuccess?.();
  } catch (error) {
    yield put(getLanguagesFailure(error));
    meta.onFailure?.(undefined);
  }
}
