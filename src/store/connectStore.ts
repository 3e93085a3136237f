import { bindSession } from 'src/services/http/session';
import { selectApiConfig } from './config/selectors';
import { bindStore, type ClientStore } from './core/store';
import { setProfileDeletedError } from './profiles/actions';
import { refreshSession } from './user/refreshSession';
import { selectAccessToken, selectViewer } from './user/selectors';

/**
 * Gives access to the store. Flows and hooks use it through `core/store.ts`, requests through the session of
 * `src/services/http`.
 */
export function connectStore(store: ClientStore) {
  bindStore(store);
  bindSession({
    getRoutes: () => selectApiConfig(store.getState())?.routes,
    getAccessToken: () => selectAccessToken(store.getState()),
    getViewer: () => selectViewer(store.getState()),
    renew: () => refreshSession({ configLoadNeeded: true }),
    reportDeletedProfile: () => void store.dispatch(setProfileDeletedError(true)),
  });
}
