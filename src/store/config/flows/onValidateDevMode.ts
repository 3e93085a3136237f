import { call, put, select } from 'redux-saga/effects';
import { ENV_CONFIG } from 'src/environments/envConfig';
import { warn } from 'src/platform/logger';
import type { StoreState } from '../../state';
import { setUserDevModeActive } from '../../user/actions';
import { selectUserCountryCode, selectUserHasPreviewModeActive, selectUserSelectedEnv } from '../../user/selectors';
import { setDevModeActive, setDevModeActiveError, type validateDevMode } from '../actions';
import { loadLibraryCode } from '../openLibrary';

export function* onValidateDevMode({ payload }: ReturnType<typeof validateDevMode>) {
  yield put(setDevModeActiveError());
  try {
    const state: StoreState = yield select();
    const isValid: boolean = yield call(isPasscode, state, payload.password);
    if (isValid) {
      yield put(setDevModeActive(true));
      yield put(setUserDevModeActive(true));
    } else {
      yield put(setDevModeActiveError('Wrong Password'));
    }
  } catch (error) {
    warn('onValidateDevMode', error);
  }
}

async function isPasscode(state: StoreState, password: string): Promise<boolean> {
  const { initializeCcLib } = await loadLibraryCode();
  const env = ENV_CONFIG(selectUserSelectedEnv(state));
  const viewer = { countryCode: selectUserCountryCode(state) };
  return initializeCcLib(env, viewer, selectUserHasPreviewModeActive(state)).validatePasscode(password);
}
