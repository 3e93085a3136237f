import { call, takeLatest } from 'redux-saga/effects';
import { LOGOUT_SUCCESS } from '../user/actions';
import type { ActionMeta, StoreAction } from './types';

type Flow<Action> = (action: Action) => Iterator<unknown>;

/**
 * Like `takeLatest`, for flows that work for the current viewer. A sign-out cancels them, too. Otherwise the next viewer
 * could get the last one's data.
 */
export const takeLatestForViewer = <Action extends StoreAction>(
  type: Action['type'],
  flow: Flow<Action>,
  onSignOut = () => {},
) =>
  takeLatest([type, LOGOUT_SUCCESS], function* (action: Action) {
    if (action.type === type) yield call(flow, action);
    else onSignOut();
  });

/**
 * Like `takeLatestForViewer`, for requests of which all callers want the same data. A newer request cancels the older
 * flow together with its callbacks, and a caller that waits for them would wait forever. So the newer flow calls the
 * callbacks of the older requests, too. After a sign-out, `onFailure` is called.
 */
export function takeLatestForAllCallers<Action extends StoreAction<unknown, ActionMeta>>(
  type: Action['type'],
  flow: Flow<Action>,
) {
  let callers: (ActionMeta | undefined)[] = [];
  const callAll = (callback: keyof ActionMeta) => (outcome: unknown) => {
    const waiting = callers;
    callers = [];
    for (const meta of waiting) meta?.[callback]?.(outcome);
  };
  const meta = { onSuccess: callAll('onSuccess'), onFailure: callAll('onFailure') };
  const serve: Flow<Action> = (action) => {
    callers.push(action.meta);
    return flow({ ...action, meta });
  };
  return takeLatestForViewer(type, serve, () => meta.onFailure(new Error('The viewer has signed out.')));
}
