import { call, select } from 'redux-saga/effects';
import { keepReply } from 'src/services/lastReplies/lastReplies';
import { selectPurchasedContent } from '../selectors';

/**
 * Stores the purchases on the device. If the back end can't list them at the next start, the user can still watch them.
 */
export function* keepPurchases() {
  const activeTvods: ReturnType<typeof selectPurchasedContent> = yield select(selectPurchasedContent);
  yield call(keepReply, 'purchases', { activeTvods });
}
