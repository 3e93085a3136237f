import { call, take } from 'redux-saga/effects';
import { GET_PURCHASED_CONTENT_ERROR, GET_PURCHASED_CONTENT_SUCCESS, type getPurchasedContent } from '../actions';

/**
 * A saga of its own, because a newer request cancels the one that loads the purchases. The caller then waits for the
 * newer one.
 */
export function* awaitPurchasedContent({ meta: { onDone } }: ReturnType<typeof getPurchasedContent>) {
  if (!onDone) return;
  yield take([GET_PURCHASED_CONTENT_SUCCESS, GET_PURCHASED_CONTENT_ERROR]);
  yield call(onDone);
}
