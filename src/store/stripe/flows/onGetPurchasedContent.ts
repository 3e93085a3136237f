import { call, put, select } from 'redux-saga/effects';
import { type Entitlements, getEntitlementsRequest, readEntitlements } from 'src/services/data-manager/purchases';
import { noteRequest } from 'src/services/refresh/requestTimes';
import { getCachedResponse } from 'src/services/responseCache/responseCache';
import { retryLater } from 'src/services/responseCache/retryLater';
import { selectUserEntitlementsUrl } from '../../config/routeSelectors';
import { store } from '../../core/store';
import { setEntitlementTag } from '../../user/actions';
import {
  selectAccessToken,
  selectLanguage,
  selectUserCountryCode,
  selectUserEntitlementTag,
} from '../../user/selectors';
import {
  getChannelsStripe,
  getPurchasedContent,
  getPurchasedContentFailure,
  getPurchasedContentsSuccess,
  requestPurchasedContent,
  restorePurchases,
} from '../actions';
import { CHANNEL_LIST } from '../channelList';
import { selectPurchasedContent } from '../selectors';

export function* onGetPurchasedContent({ meta }: ReturnType<typeof getPurchasedContent>) {
  const accessToken: string = yield select(selectAccessToken);
  try {
    yield put(requestPurchasedContent());
    if (!accessToken) throw new Error('A guest has no purchases.');
    noteRequest('purchases');
    yield call(restoreCachedPurchases);
    const entitlementTag: string = yield select(selectUserEntitlementTag);
    const language: string = yield select(selectLanguage);
    const country: string = yield select(selectUserCountryCode);
    const url: string = yield select(selectUserEntitlementsUrl);
    const request = { url, accessToken, entitlementTag, language, country };
    const data: Entitlements = yield call(getEntitlementsRequest, request);
    yield put(getPurchasedContentsSuccess(data));
    if (data.entitlementTag) {
      // The user may be entitled to other content now, after a purchase or with another subscription. All later requests
      // send the new tag.
      yield put(setEntitlementTag(data.entitlementTag));
      if (data.entitlementTag !== entitlementTag) yield put(getChannelsStripe(CHANNEL_LIST));
    }
    meta.onSuccess?.();
  } catch (error) {
    yield put(getPurchasedContentFailure(error));
    if (accessToken) retryLater('purchases', () => store.dispatch(getPurchasedContent()));
    meta.onFailure?.();
  }
}

/**
 * Restores the purchases of the last run, so that the user can watch them until the back end responds. That may take
 * long or fail.
 */
function* restoreCachedPurchases() {
  const known: ReturnType<typeof selectPurchasedContent> = yield select(selectPurchasedContent);
  if (known) return;
  const cached: Entitlements | undefined = yield call(getCachedResponse, 'purchases', readEntitlements);
  if (cached) yield put(restorePurchases(cached.activeTvods));
}
