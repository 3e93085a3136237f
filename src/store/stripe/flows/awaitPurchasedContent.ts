import { call, take } from 'redux-saga/effects';
import { GET_PURCHASED_CONTENT_ERROR, GET_PURCHASED_CONTENT_SUCCESS, type getPurchasedContent } from '../actions';

/** Stands apart from the reading, which a later one cancels: who waits is then told of that one's end. */
export function* awaitPurchasedContent({ meta: { onDone } }: ReturnType<typeof getPurchasedContent>) {
  if (!onDone) return;
  yield take([GET_PURCHASED_CONTENT_SUCCESS, GET_PURCHASED_CONTENT_ERROR]);
  yield call(onDone);
}
