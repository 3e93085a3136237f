import { call, put, select } from 'redux-saga/effects';
import { bearer } from 'src/services/http/bearer';
import { httpClient } from 'src/services/http/httpClient';
import type { ApiResponse } from 'src/services/http/types';
import { selectUserConsentsUrl } from '../../config/routeSelectors';
import {
  type getUserConsents,
  getUserConsentsFailure,
  getUserConsentsSuccess,
  getUserConsentsSuccessSilently,
} from '../actions';
import { selectAccessToken, selectLanguage, selectUserData } from '../selectors';
import type { UserConsent, UserData } from '../types';
import { isSameUser } from './isSameUser';

export function* onUserGetConsents({ payload: { silently } }: ReturnType<typeof getUserConsents>) {
  const user: UserData | null = yield select(selectUserData);
  try {
    const url: string = yield select(selectUserConsentsUrl);
    const accessToken: string = yield select(selectAccessToken);
    const language: string = yield select(selectLanguage);
    const { data }: ApiResponse<{ consents: UserConsent[] }> = yield call(httpClient, {
      method: 'GET',
      url,
      headers: bearer(accessToken),
      params: { language },
    });
    const isWanted: boolean = yield* isSameUser(user);
    if (!isWanted) return;
    yield put(silently ? getUserConsentsSuccessSilently(data.consents) : getUserConsentsSuccess(data.consents));
  } catch (error) {
    const isWanted: boolean = yield* isSameUser(user);
    if (isWanted) yield put(getUserConsentsFailure(error));
  }
}
