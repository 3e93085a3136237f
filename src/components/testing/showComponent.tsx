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

interface Surroundings {
  /** What has happened before. */
  actions?: StoreAction[];
  appSettings?: object;
}

/** For tests: draws a component on the real reducers, without flows, and on a navigation that only notes its calls. */
export function showComponent(element: ReactElement, { actions = [], appSettings }: Surroundings = {}) {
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
  const draw = (drawn: ReactElement) => (
    <Provider store={store}>
      <NavigationContext value={navigation as never}>{drawn}</NavigationContext>
    </Provider>
  );
  const { rerender } = render(draw(element));
  return {
    navigation,
    redraw: (drawn: ReactElement) => rerender(draw(drawn)),
    state: () => store.getState() as unknown as StoreState,
    /** What happens while the component is there. */
    dispatch: (action: StoreAction) => act(async () => void store.dispatch(action)),
    /** Without flows, a test answers a request through the callbacks of its action. */
    lastDispatched: (type: string) => dispatched.findLast((action) => action.type === type),
    dispatchedTypes: () => dispatched.map(({ type }) => type),
  };
}
