import { call, put, select } from 'redux-saga/effects';
import { warn } from 'src/platform/logger';
import { languageCodeToCountryCode } from 'src/services/locale/languageCodes';
import { switchLanguage } from 'src/services/locale/translationSetup';
import { getLanguages } from '../../config/actions';
import { selectLanguagesList } from '../../config/selectors';
import type { ConfigSlice } from '../../config/types';
import { type setAppLanguage, setLanguage } from '../actions';
import { selectIfLogoutRequestPending } from '../selectors';

export function* onSetAppLanguage({ payload }: ReturnType<typeof setAppLanguage>) {
  try {
    const language = languageCodeToCountryCode(payload.language);
    const isLoggingOut: boolean = yield select(selectIfLogoutRequestPending);
    const languages: ConfigSlice['languages'] = yield select(selectLanguagesList);
    yield call(switchLanguage, language);
    // The language after a logout is the device's choice, not the user's.
    yield put(setLanguage(language, !isLoggingOut));
    yield put(getLanguages({ languages: languages.filter(({ code }) => code === language) }));
  } catch (error) {
    warn('onSetAppLanguage', error);
  }
}
