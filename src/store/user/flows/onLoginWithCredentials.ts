import { call, put } from 'redux-saga/effects';
import { LOGIN_TEXT_KEYS } from 'src/components/textKeys/loginTextKeys';
import { emailAuth } from 'src/platform/emailAuth';
import { loginFailure, loginRequest, loginSuccess, type loginWithCredentials } from '../actions';
import { onChangeProfile } from './onChangeProfile';

type SignIn = Awaited<ReturnType<typeof emailAuth.signIn>>;

export function* onLoginWithCredentials({ payload, meta }: ReturnType<typeof loginWithCredentials>) {
  try {
    yield put(loginRequest());
    const { userId, userName }: SignIn = yield call(emailAuth.signIn, payload.email, payload.password);
    yield call(onChangeProfile);
    // The mail service's own tokens open nothing at the back end, so none are kept.
    yield put(loginSuccess({ accessToken: '', refreshToken: '', userId, userName }));
    meta.onSuccess?.(undefined);
  } catch {
    yield put(loginFailure(LOGIN_TEXT_KEYS.LOGIN_ERROR_TEXT));
    meta.onFailure?.(undefined);
  }
}
