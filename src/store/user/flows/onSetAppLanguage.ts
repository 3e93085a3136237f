import { call, put, select } from 'redux-saga/effects';
import { warn } from 'src/platform/logger';
import { layLastTexts } from 'src/services/data-manager/texts';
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
    // Stored first: what is asked of the back end from now on is to come in this language, though its own texts may
    // still be loading. The language after a logout is the device's choice, not the user's.
    yield put(setLanguage(language, !isLoggingOut));
    yield call(layLastTexts, language);
    yield call(switchLanguage, language);
    yield put(getLanguages({ languages: languages.filter(({ code }) => code === language) }));
  } catch (error) {
    warn('onSetAppLanguage', error);
  }
}
