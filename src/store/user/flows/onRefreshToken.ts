import { call, put, select } from 'redux-saga/effects';
import { renewSessionRequest, type UserData } from 'src/services/data-manager/session';
import { getConfig } from '../../config/actions';
import { selectAuthenticationSSOLoginUrl } from '../../config/routeSelectors';
import { type handleRefreshToken, refreshTokenFailure, refreshTokenRequest, refreshTokenSuccess } from '../actions';
import { selectIfUserIsGuest, selectUserData } from '../selectors';

export function* onRefreshToken({ payload, meta }: ReturnType<typeof handleRefreshToken>) {
  const { configLoadNeeded, skipLoadCC } = payload;
  yield put(refreshTokenRequest());
  const session: UserData | null = yield select(selectUserData);
  try {
    const isGuest: boolean = yield select(selectIfUserIsGuest);
    const renewed: UserData = yield* renew(session);
    yield put(refreshTokenSuccess(renewed));
    const onDone = () => meta.onSuccess?.(renewed);
    // This is a flow of its own, because a newer renewal cancels this one. If that fails, it loads no configuration, and
    // screens would wait forever for the one that was loading.
    if (skipLoadCC) onDone();
    else
      yield put(
        getConfig({ isGuest, applyNewConditions: !configLoadNeeded }, { onSuccess: onDone, onFailure: onDone }),
      );
  } catch (reason) {
    // The user may have signed out or in again in the meantime. In that case, the failure says nothing about the
    // current session.
    const isStillIn: boolean = yield* isStillStored(session);
    const error = isStillIn ? reason : new Error('There is no session to refresh.');
    yield put(refreshTokenFailure(error));
    meta.onFailure?.(error);
  }
}

function* renew(session: UserData | null) {
  if (!session) throw new Error('There is no session to refresh.');
  const url: string = yield select(selectAuthenticationSSOLoginUrl);
  const renewed: UserData = yield call(renewSessionRequest, url, session);
  // Storing the response after a logout would sign the user in again.
  const isStillIn: boolean = yield* isStillStored(session);
  if (!isStillIn) throw new Error('The session ended while it was being refreshed.');
  return renewed;
}

function* isStillStored(session: UserData | null) {
  const stored: UserData | null = yield select(selectUserData);
  return !!session && stored?.refreshToken === session.refreshToken;
}
