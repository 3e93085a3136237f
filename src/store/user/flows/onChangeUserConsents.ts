/*
 * Saves the user's consent answers, then updates the store, the cached list and the monitoring
 * systems, provided that the same user is still signed in.
 */
import { call, put, select } from 'redux-saga/effects';
import { saveConsentsRequest, type UserConsent, withAnswers } from 'src/services/data-manager/consents';
import type { UserData } from 'src/services/data-manager/session';
import { cacheResponse } from 'src/services/responseCache/responseCache';
import { selectUserConsentsUrl } from '../../config/routeSelectors';
import {
  getMonitoringSystems,
  type updateUserConsents,
  updateUserConsentsFailure,
  updateUserConsentsSuccess,
} from '../actions';
import { selectAccessToken, selectUserData, selectUserGetConsents } from '../selectors';
import { isSameUser } from './isSameUser';

export function* onChangeUserConsents({ payload: { consents } }: ReturnType<typeof updateUserConsents>) {
  // Read before the request, because a logout or another sign-in can happen while it runs.
  const user: UserData | null = yield select(selectUserData);
  try {
    const url: string = yield select(selectUserConsentsUrl);
    const accessToken: string = yield select(selectAccessToken);
    yield call(saveConsentsRequest, url, accessToken, consents);
    const isWanted: boolean = yield* isSameUser(user);
    // Ends without success or failure, as the result belongs to a user who has left.
    if (!isWanted) return;
    // Read after the request, so that a list that arrived meanwhile is used.
    const loaded: UserConsent[] | undefined = yield select(selectUserGetConsents);
    const answered = loaded && withAnswers(loaded, consents);
    yield put(updateUserConsentsSuccess(answered));
    if (answered) yield call(cacheResponse, 'consents', answered);
    // The consents decide which tracking systems are allowed.
    yield put(getMonitoringSystems());
  } catch (error) {
    // A late error mustn't show up for the next user either.
    const isWanted: boolean = yield* isSameUser(user);
    if (isWanted) yield put(updateUserConsentsFailure(error));
  }
}
