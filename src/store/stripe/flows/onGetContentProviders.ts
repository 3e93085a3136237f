import { call, put, select } from 'redux-saga/effects';
import { httpClient } from 'src/services/http/httpClient';
import type { ApiResponse } from 'src/services/http/types';
import { selectContentProvidersURL } from '../../config/routeSelectors';
import { selectUserEntitlementTag } from '../../user/selectors';
import { getContentProvidersFailure, getContentProvidersRequest, getContentProvidersSuccess } from '../actions';
import type { ContentProvider } from '../types';

export function* onGetContentProviders() {
  try {
    yield put(getContentProvidersRequest());
    const entitlementTag: string = yield select(selectUserEntitlementTag);
    const url: string = yield select(selectContentProvidersURL);
    const { data }: ApiResponse<ContentProvider[]> = yield call(httpClient.get, url, { params: { entitlementTag } });
    yield put(getContentProvidersSuccess(data));
  } catch (error) {
    yield put(getContentProvidersFailure(error));
  }
}
