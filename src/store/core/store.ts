import type { StoreState } from '../state';
import type { StoreAction } from './types';

export interface ClientStore {
  getState(): StoreState;
  dispatch(action: StoreAction): unknown;
  subscribe(listener: () => void): () => void;
}

let boundStore: ClientStore | undefined;

/**
 * Hands over the one store. Requests, flows and the HTTP client all read the store that is itself built of them, so
 * they import this front and the real store is bound to it once at start.
 */
export function bindStore(created: ClientStore) {
  boundStore = created;
}

function theStore(): ClientStore {
  if (!boundStore) throw new Error('The store is used before the client has started.');
  return boundStore;
}

export const store: ClientStore = {
  getState: () => theStore().getState(),
  dispatch: (action) => theStore().dispatch(action),
  subscribe: (listener) => theStore().subscribe(listener),
};
