import { call, put } from 'redux-saga/effects';
import { navigateToScreen } from 'src/services/navigation/navigation';
import { SCREEN } from 'src/services/navigation/screens';
import { retryNow } from 'src/services/responseCache/retryLater';
import { type showPlayer, showPlayerSetItem } from '../actions';

/** Opens the player screen, then sets the item in the store, from which the screen reads it. */
export function* onShowPlayerModal({ payload }: ReturnType<typeof showPlayer>) {
  yield call(navigateToScreen, SCREEN.PLAYER);
  yield put(showPlayerSetItem(payload.config));
  // After an outage, the client may still use an older channel list with outdated stream addresses. Load the new list
  // now.
  yield call(retryNow, 'channels');
}
