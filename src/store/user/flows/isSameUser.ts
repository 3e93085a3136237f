import { select } from 'redux-saga/effects';
import type { UserData } from 'src/services/data-manager/session';
import { selectUserData } from '../selectors';

/** Whether a reply still concerns anyone: what was asked for a user who has left since must not be stored. */
export function* isSameUser(askedFor: UserData | null) {
  const stored: UserData | null = yield select(selectUserData);
  return !askedFor?.userId || stored?.userId === askedFor.userId;
}
