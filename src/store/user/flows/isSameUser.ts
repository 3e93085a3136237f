import { select } from 'redux-saga/effects';
import type { UserData } from 'src/services/data-manager/session';
import { selectUserData } from '../selectors';

/**
 * Whether the user for whom a request was sent is still signed in. If not, the response must not be stored. Always true
 * if nobody was signed in when the request was sent.
 */
export function* isSameUser(requestedFor: UserData | null) {
  const stored: UserData | null = yield select(selectUserData);
  return !requestedFor?.userId || stored?.userId === requestedFor.userId;
}
