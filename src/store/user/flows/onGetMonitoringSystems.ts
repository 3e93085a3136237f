import { call, put, select } from 'redux-saga/effects';
import { getMonitoringSystemsRequest, type MonitoringSystem } from 'src/services/data-manager/monitoringSystems';
import type { Profile } from 'src/services/profiles/profileTypes';
import { retryLater } from 'src/services/responseCache/retryLater';
import { selectUserMonitoringUrl } from '../../config/routeSelectors';
import { store } from '../../core/store';
import { selectActiveProfile } from '../../profiles/selectors';
import {
  getMonitoringSystems,
  getMonitoringSystemsFailure,
  getMonitoringSystemsSuccess,
  getMonitoringSystemsRequest as requestStarted,
} from '../actions';
import { selectAccessToken, selectLanguage } from '../selectors';

export function* onGetMonitoringSystems() {
  try {
    yield put(requestStarted());
    const accessToken: string = yield select(selectAccessToken);
    const profile: Profile | undefined = yield select(selectActiveProfile);
    const language: string = yield select(selectLanguage);
    const url: string = yield select(selectUserMonitoringUrl);
    const request = { url, accessToken, language, profileId: profile?.id };
    const systems: MonitoringSystem[] = yield call(getMonitoringSystemsRequest, request);
    yield put(getMonitoringSystemsSuccess(systems));
  } catch (error) {
    yield put(getMonitoringSystemsFailure(error));
    // The user may have withdrawn a consent, and a tracking system of the previous list would otherwise go on.
    yield call(retryLater, 'monitoring', () => store.dispatch(getMonitoringSystems()));
  }
}
