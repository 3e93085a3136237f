import { call, put, select } from 'redux-saga/effects';
import { warn } from 'src/platform/logger';
import { applyCachedTexts } from 'src/services/data-manager/texts';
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
    // Stored first, so that requests to the back end use the new language while its texts are still loading. During a
    // logout, the device chooses the language, so it is not remembered for the user's account.
    yield put(setLanguage(language, !isLoggingOut));
    yield call(applyCachedTexts, language);
    yield call(switchLanguage, language);
    yield put(getLanguages({ languages: languages.filter(({ code }) => code === language) }));
  } catch (error) {
    warn('onSetAppLanguage', error);
  }
}
