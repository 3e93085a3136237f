import { call, put, select } from 'redux-saga/effects';
import { startPurchasedVideoRequest } from 'src/services/data-manager/purchases';
import { isApiError } from 'src/services/http/ApiError';
import { selectStartPurchasedVideoURL } from '../../config/routeSelectors';
import { requestFailure } from '../../core/requestStatus';
import type { RequestState } from '../../core/types';
import { selectAccessToken } from '../../user/selectors';
import {
  startPurchasedVideoRequest as requestStarted,
  startPurchasedVideo,
  startPurchasedVideoFailure,
  startPurchasedVideoSuccess,
} from '../actions';
import { selectStartPurchsedVideo } from '../selectors';

/**
 * Reports to the back end that a purchased title has started to play. After a server error, the report is repeated
 * once: this flow stores the failure and dispatches the action again. If the second attempt fails, too, the flow finds
 * the stored failure and stops.
 */
export function* onStartPurchasedVideo({ payload: { assetId } }: ReturnType<typeof startPurchasedVideo>) {
  const { status }: RequestState = yield select(selectStartPurchsedVideo);
  try {
    yield put(requestStarted());
    const accessToken: string = yield select(selectAccessToken);
    const url: string = yield select(selectStartPurchasedVideoURL);
    yield call(startPurchasedVideoRequest, url, accessToken, assetId);
    yield put(startPurchasedVideoSuccess());
  } catch (error) {
    if (!isServerFault(error) || requestFailure(status)) return;
    yield put(startPurchasedVideoFailure(error));
    yield put(startPurchasedVideo(assetId));
  }
}

function isServerFault(error: unknown): boolean {
  const httpStatus = isApiError(error) ? error.response?.status : undefined;
  return httpStatus !== undefined && httpStatus >= 500 && httpStatus < 600;
}
