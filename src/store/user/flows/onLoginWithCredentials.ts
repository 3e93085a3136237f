import { call, put } from 'redux-saga/effects';
import { type EmailUser, emailAuth } from 'src/platform/emailAuth';
import { LOGIN_TEXT_KEYS } from 'src/translations/keys/loginTextKeys';
import { loginFailure, loginRequest, loginSuccess, type loginWithCredentials } from '../actions';
import { onChangeProfile } from './onChangeProfile';

export function* onLoginWithCredentials({ payload, meta }: ReturnType<typeof loginWithCredentials>) {
  try {
    yield put(loginRequest());
    const { userId, email }: EmailUser = yield call(
      emailAuth.signInWithEmailAndPassword,
      payload.email,
      payload.password,
    );
    yield call(onChangeProfile);
    // The back end doesn't accept the tokens of the e-mail sign-in service, so none are stored.
    yield put(loginSuccess({ accessToken: '', refreshToken: '', userId, userName: email }));
    meta.onSuccess?.(undefined);
  } catch {
    yield put(loginFailure(LOGIN_TEXT_KEYS.LOGIN_ERROR_TEXT));
    meta.onFailure?.(undefined);
  }
}
