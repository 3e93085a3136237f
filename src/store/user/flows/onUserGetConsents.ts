import { call, put, select } from 'redux-saga/effects';
import { getConsentsRequest, type UserConsent } from 'src/services/data-manager/consents';
import type { UserData } from 'src/services/data-manager/session';
import { selectUserConsentsUrl } from '../../config/routeSelectors';
import {
  type getUserConsents,
  getUserConsentsFailure,
  getUserConsentsSuccess,
  getUserConsentsSuccessSilently,
} from '../actions';
import { selectAccessToken, selectLanguage, selectUserData } from '../selectors';
import { isSameUser } from './isSameUser';

export function* onUserGetConsents({ payload: { silently } }: ReturnType<typeof getUserConsents>) {
  const user: UserData | null = yield select(selectUserData);
  try {
    const url: string = yield select(selectUserConsentsUrl);
    const accessToken: string = yield select(selectAccessToken);
    const language: string = yield select(selectLanguage);
    const consents: UserConsent[] = yield call(getConsentsRequest, { url, accessToken, language });
    const isWanted: boolean = yield* isSameUser(user);
    if (!isWanted) return;
    yield put(silently ? getUserConsentsSuccessSilently(consents) : getUserConsentsSuccess(consents));
  } catch (error) {
    const isWanted: boolean = yield* isSameUser(user);
    if (isWanted) yield put(getUserConsentsFailure(error));
  }
}
