import { put, select } from 'redux-saga/effects';
import { warn } from 'src/platform/logger';
import { selectGuestEntitlementTagByLanguage } from '../../config/selectors';
import { type loginAsGuest, loginAsGuestSuccess } from '../actions';
import { selectLanguage } from '../selectors';

export function* onLoginAsGuest({ meta }: ReturnType<typeof loginAsGuest>) {
  try {
    const language: string = yield select(selectLanguage);
    const entitlementTag: string | undefined = yield select(selectGuestEntitlementTagByLanguage(language));
    yield put(loginAsGuestSuccess(true, entitlementTag));
    meta.onSuccess?.(undefined);
  } catch (error) {
    warn('onLoginAsGuest', error);
  }
}
