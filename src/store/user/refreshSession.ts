import { requestSuccess } from '../core/requestStatus';
import { store } from '../core/store';
import { handleRefreshToken } from './actions';
import { selectIfRefreshTokenRequestPending } from './selectors';

/** Renews the session, or joins a renewal that already runs. Tells whether there is a new token. */
export function refreshSession({ configLoadNeeded }: { configLoadNeeded: boolean }): Promise<boolean> {
  const isRefreshing = () => selectIfRefreshTokenRequestPending(store.getState());
  if (!isRefreshing()) store.dispatch(handleRefreshToken(configLoadNeeded));
  // The stored progress is watched, not one run's callbacks: a newer run may replace the one that was asked for.
  return new Promise((resolve) => {
    const stop = store.subscribe(check);
    function check() {
      if (isRefreshing()) return;
      stop();
      resolve(requestSuccess(store.getState().user.refreshTokenRequest.status));
    }
    check();
  });
}
