import { requestSuccess } from '../core/requestStatus';
import { store } from '../core/store';
import { handleRefreshToken } from './actions';
import { selectIfRefreshTokenRequestPending } from './selectors';

/** Renews the session, or waits for a renewal that is already running. Returns whether there is a new token. */
export function refreshSession({ configLoadNeeded }: { configLoadNeeded: boolean }): Promise<boolean> {
  const isRefreshing = () => selectIfRefreshTokenRequestPending(store.getState());
  if (!isRefreshing()) store.dispatch(handleRefreshToken(configLoadNeeded));
  // Watches the state of the request in the store instead of passing callbacks: a newer refresh may replace this one,
  // whose callbacks would then never be called.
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
