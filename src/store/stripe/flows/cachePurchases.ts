import { call, select } from 'redux-saga/effects';
import { cacheResponse } from 'src/services/responseCache/responseCache';
import type { StoreState } from '../../state';
import type { StripeSlice } from '../types';

/**
 * Stores the purchases on the device. If the back end can't list them at the next start, the user can still watch them.
 * A new purchase is stored even if it is also in the list, because the next list may lack it again.
 */
export function* cachePurchases() {
  const { purchasedTvods = [], newPurchases }: StripeSlice = yield select(({ stripe }: StoreState) => stripe);
  yield call(cacheResponse, 'purchases', { activeTvods: [...purchasedTvods, ...newPurchases] });
}
