import { call, select } from 'redux-saga/effects';
import { cacheResponse } from 'src/services/responseCache/responseCache';
import { selectPurchasedContent } from '../selectors';

/**
 * Stores the purchases on the device. If the back end can't list them at the next start, the user can still watch them.
 */
export function* cachePurchases() {
  const activeTvods: ReturnType<typeof selectPurchasedContent> = yield select(selectPurchasedContent);
  yield call(cacheResponse, 'purchases', { activeTvods });
}
