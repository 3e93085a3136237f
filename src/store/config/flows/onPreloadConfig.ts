import type { CCLib } from 'cclib/ccLib';
import type { CCResult } from 'cclib/loadResult';
import { call, put, select } from 'redux-saga/effects';
import type { StoreState } from '../../state';
import { selectIfUserIsGuest } from '../../user/selectors';
import {
  preloadConfigFailure,
  preloadConfigRequest,
  preloadConfigSuccess,
  setCCDevMode,
  setCcLibVersion,
} from '../actions';
import { openLibrary } from '../openLibrary';
import { selectIfUpdatedConfigAvailable } from '../selectors';

/**
 * Checks for a newer configuration without applying it. The library stores it until the viewer next taps the first tab.
 */
export function* onPreloadConfig() {
  yield put(preloadConfigRequest());
  try {
    const state: StoreState = yield select();
    const library: CCLib = yield call(openLibrary, state, selectIfUserIsGuest(state));
    const result: CCResult = yield call(() => library.load());
    const response = 'configResponse' in result ? result.configResponse : undefined;
    if (response?.isNew && response.lastUpdate) {
      yield put(preloadConfigSuccess(response.lastUpdate, true));
    } else {
      // If the configuration isn't new, it equals the copy that is stored on the device. But that copy is perhaps still
      // waiting to be applied.
      const isOneWaiting: boolean = yield select(selectIfUpdatedConfigAvailable);
      yield put(preloadConfigSuccess(Date.now(), isOneWaiting));
    }
    const hasPasscode: boolean = yield call(() => library.hasPasscode());
    yield put(setCcLibVersion(library.getVersion()));
    yield put(setCCDevMode(hasPasscode));
  } catch (error) {
    yield put(preloadConfigFailure(error));
  }
}
