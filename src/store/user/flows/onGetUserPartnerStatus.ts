import { call, put, select } from 'redux-saga/effects';
import { bearer } from 'src/services/http/bearer';
import { httpClient } from 'src/services/http/httpClient';
import type { ApiResponse } from 'src/services/http/types';
import { selectUserPartnerStatusUrl } from '../../config/routeSelectors';
import { getPartnerStatusFailure, getPartnerStatusRequest, getPartnerStatusSuccess } from '../actions';
import { selectAccessToken, selectLanguage } from '../selectors';
import type { PartnerStatus } from '../types';

export function* onGetUserPartnerStatus() {
  try {
    yield put(getPartnerStatusRequest());
    const url: string = yield select(selectUserPartnerStatusUrl);
    const accessToken: string = yield select(selectAccessToken);
    const language: string = yield select(selectLanguage);
    const { data }: ApiResponse<PartnerStatus[]> = yield call(httpClient, {
      method: 'GET',
      url,
      headers: bearer(accessToken),
      params: { language },
    });
    if (!Array.isArray(data)) throw new Error('The reply has no list of partners.');
    yield put(getPartnerStatusSuccess(data));
  } catch (error) {
    yield put(getPartnerStatusFailure(error));
  }
}
