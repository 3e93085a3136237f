import { call, select } from 'redux-saga/effects';
import { keepReply } from 'src/services/lastReplies/lastReplies';
import { selectPurchasedContent } from '../selectors';

/** What is paid for stays the user's when the back end can't list it at the next start. */
export function* keepPurchases() {
  const activeTvods: ReturnType<typeof selectPurchasedContent> = yield select(selectPurchasedContent);
  yield call(keepReply, 'purchases', { activeTvods });
}
