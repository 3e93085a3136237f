import { applyMiddleware, combineReducers, legacy_createStore } from 'redux';
import createSagaMiddleware from 'redux-saga';
import { bookmarksReducer } from './bookmarks/reducer';
import { configReducer } from './config/reducer';
import type { ClientStore } from './core/store';
import type { StoreAction } from './core/types';
import { epgReducer } from './epg/reducer';
import { epgProgramsReducer } from './epgPrograms/reducer';
import { createPersistor, type Persistor } from './persistence/createPersistor';
import { withRehydration } from './persistence/rehydration';
import { playerReducer } from './player/reducer';
import { profilesReducer } from './profiles/reducer';
import { programsReducer } from './programs/reducer';
import { rootFlow } from './rootFlow';
import type { StoreState } from './state';
import { stripeReducer } from './stripe/reducer';
import { userReducer } from './user/reducer';

const reducer = combineReducers({
  user: userReducer,
  config: configReducer,
  player: playerReducer,
  epg: epgReducer,
  stripe: stripeReducer,
  bookmarks: bookmarksReducer,
  programs: programsReducer,
  profiles: profilesReducer,
  epgPrograms: epgProgramsReducer,
});

/**
 * Creates the store and starts its flows. The state that the last run has stored on the device is restored a moment
 * later, when `persistor.restored` resolves.
 */
export function createClientStore(): { store: ClientStore; persistor: Persistor } {
  const flows = createSagaMiddleware();
  const created = legacy_createStore(
    withRehydration(reducer as (state: StoreState | undefined, action: StoreAction) => StoreState),
    applyMiddleware(flows),
  ) as ClientStore;
  const persistor = createPersistor(created);
  flows.run(rootFlow);
  return { store: created, persistor };
}
