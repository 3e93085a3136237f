import type { CCLib } from 'cclib/ccLib';
import type { CCResult } from 'cclib/loadResult';
import type { SagaIterator } from 'redux-saga';
import { call, delay, put, select } from 'redux-saga/effects';
import { convertCCQConfigToDefault } from 'src/config/convert/convertConfig';
import type { UserData } from 'src/services/data-manager/session';
import type { Profile } from 'src/services/profiles/profileTypes';
import { selectActiveProfile } from '../../profiles/selectors';
import type { StoreState } from '../../state';
import { isSameUser } from '../../user/flows/isSameUser';
import { selectLanguage, selectUserData, selectUserSelectedEnv } from '../../user/selectors';
import {
  getConfig,
  getConfigFailure,
  getConfigRequest,
  getConfigSuccess,
  getLanguages,
  setCCDevMode,
  setCcLibVersion,
} from '../actions';
import { loadConfigWithTimeout } from '../loadConfigWithTimeout';
import { openLibrary } from '../openLibrary';
import { selectIfUpdatedConfigAvailable } from '../selectors';

/**
 * Runs for the GET_CONFIG action, and other flows call it, too. It never throws, so that they continue even if no
 * configuration can be loaded.
 */
export function* onGetConfig({ payload, meta }: ReturnType<typeof getConfig>): SagaIterator {
  const { isGuest, applyNewConditions } = payload;
  yield put(getConfigRequest());
  const session: UserData | null = yield select(selectUserData);
  try {
    const state: StoreState = yield select();
    const library: CCLib = yield call(openLibrary, state, isGuest);
    const load = applyNewConditions ? () => library.applyNewConditions() : () => loadConfigWithTimeout(library);
    const result: CCResult = yield call(load);
    if (!('configResponse' in result)) throw new Error('No configuration could be loaded.', { cause: result.errors });
    const config = convertCCQConfigToDefault(result.configResponse, selectUserSelectedEnv(state), isGuest);
    const hasPasscode: boolean = yield call(() => library.hasPasscode());
    // If the user has signed out in the meantime, the guest's routes are already in use and must not be replaced.
    const isStillIn: boolean = yield* isSameUser(session);
    if (!isStillIn) throw new Error('The session ended while its configuration was being loaded.');
    // If the profile has changed in the meantime, start again with the new one. Otherwise a child could get an adult's
    // pages.
    const profile: Profile | undefined = yield select(selectActiveProfile);
    if (!isGuest && profile !== selectActiveProfile(state)) {
      yield call(onGetConfig, getConfig({ isGuest, applyNewConditions: true }, meta));
      return;
    }
    const isNew: boolean = yield select(selectIfUpdatedConfigAvailable);
    yield put(getConfigSuccess(config));
    if (isNew) {
      // The titles of new pages and rows are keys of texts, which this run perhaps hasn't downloaded yet.
      const language: string = yield select(selectLanguage);
      yield put(getLanguages({ languages: config.languages.filter(({ code }) => code === language) }));
    }
    yield put(setCcLibVersion(library.getVersion()));
    yield put(setCCDevMode(hasPasscode));
    // Lets the screens render the new configuration before the caller continues.
    yield delay(0);
    meta.onSuccess?.(config);
  } catch (error) {
    const isStillIn: boolean = yield* isSameUser(session);
    // Store the failure even if the caller handles it, too: screens wait for the end of this request, and
    // `GenericError` shows a dialog for it. Don't store it if the user has signed out in the meantime.
    if (isStillIn) yield put(getConfigFailure(error));
    meta.onFailure?.(error);
  }
}
