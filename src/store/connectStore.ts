import { bindSession } from 'src/services/http/session';
import { selectApiConfig } from './config/selectors';
import { bindStore, type ClientStore } from './core/store';
import { setProfileDeletedError } from './profiles/actions';
import { handleRefreshToken } from './user/actions';
import { selectAccessToken, selectIfRefreshTokenRequestPending } from './user/selectors';

/** Hands the store to all who use it: flows and hooks through its front, requests as the viewer's session. */
export function connectStore(store: ClientStore) {
  const isRenewing = () => selectIfRefreshTokenRequestPending(store.getState());

  /** Watches the stored progress, not one run's callbacks: a newer run may replace the one that was asked for. */
  const renewalEnded = () =>
    new Promise<void>((resolve) => {
      const stop = store.subscribe(check);
      function check() {
        if (isRenewing()) return;
        stop();
        resolve();
      }
      check();
    });

  bindStore(store);
  bindSession({
    getRoutes: () => selectApiConfig(store.getState())?.routes,
    getAccessToken: () => selectAccessToken(store.getState()),
    renew() {
      if (!isRenewing()) store.dispatch(handleRefreshToken(true));
      return renewalEnded();
    },
    reportDeletedProfile: () => void store.dispatch(setProfileDeletedError(true)),
  });
}
