import { call, put, select } from 'redux-saga/effects';
import { getConsentsRequest, readConsentList, type UserConsent } from 'src/services/data-manager/consents';
import { noteRequest } from 'src/services/refresh/requestTimes';
import { networkFirst } from 'src/services/responseCache/responseCache';
import { retryLater } from 'src/services/responseCache/retryLater';
import { selectUserConsentsUrl } from '../../config/routeSelectors';
import { store } from '../../core/store';
import {
  getUserConsents,
  getUserConsentsFailure,
  getUserConsentsSuccess,
  getUserConsentsSuccessSilently,
} from '../actions';
import { selectAccessToken, selectLanguage } from '../selectors';

type LastConsents = Awaited<ReturnType<typeof networkFirst<UserConsent[] | null>>>;

export function* onUserGetConsents({ payload: { silently } }: ReturnType<typeof getUserConsents>) {
  noteRequest('consents');
  try {
    const url: string = yield select(selectUserConsentsUrl);
    const accessToken: string = yield select(selectAccessToken);
    const language: string = yield select(selectLanguage);
    const { value: consents, slowResponse }: LastConsents = yield call(networkFirst<UserConsent[] | null>, {
      service: 'consents',
      request: () => getConsentsRequest({ url, accessToken, language }),
      read: readConsentList,
      isUrgent: true,
      fallback: null,
    });
    if (!consents) yield put(getUserConsentsFailure(new Error('Nobody knows yet what the user has consented to.')));
    else yield put((silently ? getUserConsentsSuccessSilently : getUserConsentsSuccess)(consents, !slowResponse));
    if (!slowResponse) return;
    const slowConsents: UserConsent[] | null | undefined = yield slowResponse;
    if (slowConsents) yield put(getUserConsentsSuccessSilently(slowConsents));
    else yield call(retryLater, 'consents', () => store.dispatch(getUserConsents({ silently: true })));
  } catch (error) {
    yield put(getUserConsentsFailure(error));
  }
}
