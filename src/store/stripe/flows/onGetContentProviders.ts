import { call, put, select } from 'redux-saga/effects';
import { type ContentProvider, getContentProvidersRequest } from 'src/services/data-manager/partners';
import { selectContentProvidersURL } from '../../config/routeSelectors';
import { selectIfHasViewer, selectUserEntitlementTag } from '../../user/selectors';
import {
  getContentProvidersFailure,
  getContentProvidersSuccess,
  getContentProvidersRequest as requestStarted,
} from '../actions';

export function* onGetContentProviders() {
  // After a logout, the closing page may still request the providers. The back end would refuse that without a viewer.
  const hasViewer: boolean = yield select(selectIfHasViewer);
  if (!hasViewer) return;
  try {
    const entitlementTag: string = yield select(selectUserEntitlementTag);
    yield put(requestStarted());
    const url: string = yield select(selectContentProvidersURL);
    const providers: ContentProvider[] = yield call(getContentProvidersRequest, url, entitlementTag);
    yield put(getContentProvidersSuccess(providers));
  } catch (error) {
    yield put(getContentProvidersFailure(error));
  }
}
