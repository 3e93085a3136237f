import type { StoreState } from '../state';
import type { StoreAction } from './types';

export interface ClientStore {
  getState(): StoreState;
  dispatch(action: StoreAction): unknown;
  subscribe(listener: () => void): () => void;
}

let boundStore: ClientStore | undefined;

/**
 * Sets the real store behind `store`, once at start. Flows need the store, but the store is itself created from the
 * flows. To avoid a circular import, they import `store` from here, which passes every call on to the real one.
 */
export function bindStore(created: ClientStore) {
  boundStore = created;
}

function getStore(): ClientStore {
  if (!boundStore) throw new Error('The store is used before the client has started.');
  return boundStore;
}

export const store: ClientStore = {
  getState: () => getStore().getState(),
  dispatch: (action) => getStore().dispatch(action),
  subscribe: (listener) => getStore().subscribe(listener),
};
