import { call, put } from 'redux-saga/effects';
import { askAgainNow } from 'src/services/lastReplies/askAgainLater';
import { navigateToScreen } from 'src/services/navigation/navigation';
import { SCREEN } from 'src/services/navigation/screens';
import { type showPlayer, showPlayerSetItem } from '../actions';

/** Opens the player screen, then sets the item in the store, from which the screen reads it. */
export function* onShowPlayerModal({ payload }: ReturnType<typeof showPlayer>) {
  yield call(navigateToScreen, SCREEN.PLAYER);
  yield put(showPlayerSetItem(payload.config));
  // After an outage, the client may still use an older channel list with outdated stream addresses. Load the new list
  // now.
  yield call(askAgainNow, 'channels');
}
