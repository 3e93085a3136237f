import { call, put, select } from 'redux-saga/effects';
import { bearer } from 'src/services/http/bearer';
import { httpClient } from 'src/services/http/httpClient';
import type { ApiResponse } from 'src/services/http/types';
import type { Profile } from 'src/services/profiles/profileTypes';
import { selectUserMonitoringUrl } from '../../config/routeSelectors';
import { selectActiveProfile } from '../../profiles/selectors';
import { getMonitoringSystemsFailure, getMonitoringSystemsRequest, getMonitoringSystemsSuccess } from '../actions';
import { selectAccessToken, selectLanguage, selectUserData } from '../selectors';
import type { MonitoringSystem, UserData } from '../types';
import { isSameUser } from './isSameUser';

export function* onGetMonitoringSystems() {
  const user: UserData | null = yield select(selectUserData);
  try {
    yield put(getMonitoringSystemsRequest());
    const accessToken: string = yield select(selectAccessToken);
    const profile: Profile | undefined = yield select(selectActiveProfile);
    const language: string = yield select(selectLanguage);
    const url: string = yield select(selectUserMonitoringUrl);
    const { data }: ApiResponse<{ systems: MonitoringSystem[] }> = yield call(httpClient, {
      method: 'GET',
      url,
      headers: bearer(accessToken),
      params: { language, profileId: profile?.id || undefined },
    });
    // A gateway's own page comes with a good status, too, and would stop every screen that looks for a system.
    if (!Array.isArray(data?.systems)) throw new Error('The reply has no monitoring systems.');
    const isWanted: boolean = yield* isSameUser(user);
    if (isWanted) yield put(getMonitoringSystemsSuccess(data.systems));
  } catch (error) {
    const isWanted: boolean = yield* isSameUser(user);
    if (isWanted) yield put(getMonitoringSystemsFailure(error));
  }
}
