import { NavigationContext } from '@react-navigation/native';
import { act, render } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { Provider } from 'react-redux';
import { combineReducers, legacy_createStore } from 'redux';
import { bookmarksReducer } from 'src/store/bookmarks/reducer';
import { configReducer } from 'src/store/config/reducer';
import { connectStore } from 'src/store/connectStore';
import type { StoreAction } from 'src/store/core/types';
import { playerReducer } from 'src/store/player/reducer';
import { profilesReducer } from 'src/store/profiles/reducer';
import { programsReducer } from 'src/store/programs/reducer';
import type { StoreState } from 'src/store/state';
import { stripeReducer } from 'src/store/stripe/reducer';
import { userReducer } from 'src/store/user/reducer';

const reducer = combineReducers({
  user: userReducer,
  config: configReducer,
  player: playerReducer,
  profiles: profilesReducer,
  programs: programsReducer,
  stripe: stripeReducer,
  bookmarks: bookmarksReducer,
});

interface ShowOptions {
  /** Actions that are dispatched before the component is rendered. */
  actions?: StoreAction[];
  appSettings?: object;
}

/** Renders a component for a test, with the real reducers and a mocked navigation. The flows of the store don't run. */
export function showComponent(element: ReactElement, { actions = [], appSettings }: ShowOptions = {}) {
  const dispatched: StoreAction[] = [];
  const config = configReducer(undefined, { type: 'none' });
  const store = legacy_createStore(
    ((state: never, action: StoreAction) => {
      dispatched.push(action);
      return reducer(state, action as never);
    }) as never,
    { config: { ...config, app: { ...config.app, ...appSettings } } } as never,
  );
  connectStore(store as never);
  for (const action of actions) store.dispatch(action);

  const navigation = {
    goBack: jest.fn(),
    canGoBack: jest.fn(() => true),
    navigate: jest.fn(),
    isFocused: () => true,
    addListener: () => () => {},
  };
  const withProviders = (content: ReactElement) => (
    <Provider store={store}>
      <NavigationContext value={navigation as never}>{content}</NavigationContext>
    </Provider>
  );
  const { rerender } = render(withProviders(element));
  return {
    navigation,
    rerender: (next: ReactElement) => rerender(withProviders(next)),
    state: () => store.getState() as unknown as StoreState,
    /** Dispatches an action while the component is mounted. */
    dispatch: (action: StoreAction) => act(async () => void store.dispatch(action)),
    /**
     * Returns the last action of this type. No flow handles the action, so the test itself must call the callbacks that
     * it contains.
     */
    lastDispatched: (type: string) => dispatched.findLast((action) => action.type === type),
    dispatchedTypes: () => dispatched.map(({ type }) => type),
  };
}
