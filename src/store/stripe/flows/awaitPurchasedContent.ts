import { call, take } from 'redux-saga/effects';
import { GET_PURCHASED_CONTENT_ERROR, GET_PURCHASED_CONTENT_SUCCESS, type getPurchasedContent } from '../actions';

/**
 * Calls `onDone` when the purchases have loaded or failed to load. The saga that loads them can't do this, because a
 * newer request cancels it. In that case, `onDone` is called after the newer request.
 */
export function* awaitPurchasedContent({ meta: { onDone } }: ReturnType<typeof getPurchasedContent>) {
  if (!onDone) return;
  yield take([GET_PURCHASED_CONTENT_SUCCESS, GET_PURCHASED_CONTENT_ERROR]);
  yield call(onDone);
}
