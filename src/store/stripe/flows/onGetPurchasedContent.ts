import { call, put, select } from 'redux-saga/effects';
import { bearer } from 'src/services/http/bearer';
import { httpClient } from 'src/services/http/httpClient';
import type { ApiResponse } from 'src/services/http/types';
import { selectUserEntitlementsUrl } from '../../config/routeSelectors';
import { setEntitlementTag } from '../../user/actions';
import {
  selectAccessToken,
  selectLanguage,
  selectUserCountryCode,
  selectUserEntitlementTag,
} from '../../user/selectors';
import { getPurchasedContentFailure, getPurchasedContentsSuccess, requestPurchasedContent } from '../actions';
import type { ActiveTvod } from '../types';

interface Entitlements {
  activeTvods?: ActiveTvod[];
  entitlementTag?: string;
}

export function* onGetPurchasedContent() {
  try {
    yield put(requestPurchasedContent());
    const accessToken: string = yield select(selectAccessToken);
    const entitlementTag: string = yield select(selectUserEntitlementTag);
    const language: string = yield select(selectLanguage);
    const country: string = yield select(selectUserCountryCode);
    const url: string = yield select(selectUserEntitlementsUrl);
    const { data }: ApiResponse<Entitlements> = yield call(httpClient.get, url, {
      headers: bearer(accessToken),
      params: { entitlementTag, includeActiveTvods: true, country, language },
    });
    yield put(getPurchasedContentsSuccess(data));
    // A purchase may have changed what the user is entitled to: all later requests carry the new tag.
    if (data?.entitlementTag) yield put(setEntitlementTag(data.entitlementTag));
  } catch (error) {
    yield put(getPurchasedContentFailure(error));
  }
}
