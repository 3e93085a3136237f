import { call, put, select } from 'redux-saga/effects';
import { type Entitlements, getEntitlementsRequest } from 'src/services/data-manager/purchases';
import { selectUserEntitlementsUrl } from '../../config/routeSelectors';
import { setEntitlementTag } from '../../user/actions';
import {
  selectAccessToken,
  selectLanguage,
  selectUserCountryCode,
  selectUserEntitlementTag,
} from '../../user/selectors';
import { getPurchasedContentFailure, getPurchasedContentsSuccess, requestPurchasedContent } from '../actions';

export function* onGetPurchasedContent() {
  try {
    yield put(requestPurchasedContent());
    const accessToken: string = yield select(selectAccessToken);
    const entitlementTag: string = yield select(selectUserEntitlementTag);
    const language: string = yield select(selectLanguage);
    const country: string = yield select(selectUserCountryCode);
    const url: string = yield select(selectUserEntitlementsUrl);
    const request = { url, accessToken, entitlementTag, language, country };
    const data: Entitlements = yield call(getEntitlementsRequest, request);
    yield put(getPurchasedContentsSuccess(data));
    // A purchase may have changed what the user is entitled to: all later requests carry the new tag.
    if (data.entitlementTag) yield put(setEntitlementTag(data.entitlementTag));
  } catch (error) {
    yield put(getPurchasedContentFailure(error));
  }
}
