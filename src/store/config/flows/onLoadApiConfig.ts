import { put, select } from 'redux-saga/effects';
import { API_CONFIG, API_CONFIG_GUEST } from 'src/environments/apiConfig';
import type { BuildEnvironment } from 'src/environments/buildSettings';
import { selectUserSelectedEnv } from '../../user/selectors';
import { type loadApiConfig, loadApiConfigSuccess } from '../actions';

export function* onLoadApiConfig({ payload }: ReturnType<typeof loadApiConfig>) {
  const env: BuildEnvironment = yield select(selectUserSelectedEnv);
  yield put(loadApiConfigSuccess(payload.isGuest ? API_CONFIG_GUEST(env) : API_CONFIG(env)));
}
