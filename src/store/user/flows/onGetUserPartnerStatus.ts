import { call, put, select } from 'redux-saga/effects';
import { getPartnerStatusRequest, type PartnerStatus } from 'src/services/data-manager/partners';
import { noteRequest } from 'src/services/refresh/requestTimes';
import { retryLater } from 'src/services/responseCache/retryLater';
import { selectUserPartnerStatusUrl } from '../../config/routeSelectors';
import { store } from '../../core/store';
import {
  getPartnerStatus,
  getPartnerStatusFailure,
  getPartnerStatusSuccess,
  getPartnerStatusRequest as requestStarted,
} from '../actions';
import { selectAccessToken, selectLanguage } from '../selectors';

export function* onGetUserPartnerStatus({ payload }: ReturnType<typeof getPartnerStatus>) {
  noteRequest('partnerStatus');
  const accessToken: string = yield select(selectAccessToken);
  try {
    if (!payload?.silently) yield put(requestStarted());
    const url: string = yield select(selectUserPartnerStatusUrl);
    const language: string = yield select(selectLanguage);
    const partners: PartnerStatus[] = yield call(getPartnerStatusRequest, { url, accessToken, language });
    yield put(getPartnerStatusSuccess(partners));
  } catch (error) {
    if (!payload?.silently) yield put(getPartnerStatusFailure(error));
    // A guest has no partners.
    if (accessToken) retryLater('partnerStatus', () => store.dispatch(getPartnerStatus({ silently: true })));
  }
}
