import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { Provider } from 'react-redux';
import { useDeeplink } from 'src/components/deeplinks/useDeeplink';
import { getInitialUrl, onUrl } from 'src/platform/linking';
import { navigationRef, redirectTo } from 'src/services/navigation/navigation';
import { getConfigSuccess } from 'src/store/config/actions';
import { setActiveProfile, setProfiles } from 'src/store/profiles/actions';
import { startStore } from 'src/store/testing/startStore';
import { RootNavigator } from './RootNavigator';

jest.mock('src/platform/linking');

const MockTabStack = createStackNavigator();
const MockShownName = ({ route }: { route: { name: string } }) => <Text>{route.name}</Text>;
const MockTabs = () => (
  <MockTabStack.Navigator>
    <MockTabStack.Screen name="MODULE_MAIN_MENU_HOME" component={MockHomeTab} />
  </MockTabStack.Navigator>
);
const MockHomeTab = () => (
  <MockTabStack.Navigator>
    <MockTabStack.Screen name="PAGE" component={MockShownName} />
    <MockTabStack.Screen name="DETAILS" component={MockShownName} />
  </MockTabStack.Navigator>
);

let mockFinishStart: (profileChosen: boolean) => Promise<void>;
function MockStartUp() {
  mockFinishStart = useDeeplink().handleInitialDeeplink;
  return <Text>starting</Text>;
}

jest.mock('./tabs/TabNavigator', () => ({ TabNavigator: () => <MockTabs /> }));
jest.mock('./screens', () => ({
  rootRoutes: [
    { name: 'SPLASH_ANIMATION_SCREEN', getComponent: () => MockShownName },
    { name: 'PERSONALIZE_SCREEN', getComponent: () => MockStartUp },
    { name: 'PROFILE_SELECT', getComponent: () => MockShownName },
    { name: 'PLAYER', getComponent: () => MockShownName },
  ],
}));

const anna = { id: 'anna', name: 'Anna' };
const ben = { id: 'ben', name: 'Ben' };
const film = { assetId: '42', itemType: 'VOD', type: 'other', title: 'Film' };

let followLink: (url: string) => void;

async function start(launchLink: string | null) {
  jest.mocked(getInitialUrl).mockResolvedValue(launchLink);
  jest.mocked(onUrl).mockImplementation((listener) => {
    followLink = listener;
    return () => {};
  });
  const routes = { Vod: { vod_movie_details: '/asset/:id' } };
  const client = startStore(routes, { '/asset/42': () => ({ body: film }) });
  client.dispatch(setProfiles([anna, ben] as never), setActiveProfile(anna as never));
  render(
    <Provider store={client.store as never}>
      <NavigationContainer ref={navigationRef as never}>
        <RootNavigator />
      </NavigationContainer>
    </Provider>,
  );
  expect(screen.getByText('SPLASH_ANIMATION_SCREEN')).toBeTruthy();
  act(() => redirectTo('PERSONALIZE_SCREEN'));
  return client;
}

const openRoutes = () => navigationRef.getRootState()?.routes.map(({ name }) => name);
const wait = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test.each([
  ['no link', null, ['ROOT'], 'PAGE'],
  ['a link to a detail page', 'tavorin://detail/vod/asset/42', ['ROOT'], 'DETAILS'],
  ['a link to a film', 'tavorin://play/vod/asset/42', ['ROOT', 'PLAYER'], 'PLAYER'],
  ['a link to a film that is gone', 'tavorin://play/vod/asset/43', ['ROOT'], 'DETAILS'],
  ['a link that means nothing', 'tavorin://surprise', ['ROOT'], 'PAGE'],
])('a start with %s leaves the start-up screen', async (_what, link, routes, shown) => {
  await start(link);
  await act(() => mockFinishStart(true));
  await wait(1000);
  expect(openRoutes()).toEqual(routes);
  expect(navigationRef.getCurrentRoute()?.name).toBe(shown);
});

test('the launch link is followed only once, and later links are followed at once', async () => {
  await start('tavorin://detail/vod/asset/42');
  await act(() => mockFinishStart(true));
  act(() => redirectTo('PERSONALIZE_SCREEN'));
  await act(() => mockFinishStart(true));
  await wait(10);
  expect(navigationRef.getCurrentRoute()?.name).toBe('PAGE');
  act(() => followLink('tavorin://detail/vod/asset/42'));
  await wait(10);
  expect(navigationRef.getCurrentRoute()?.name).toBe('DETAILS');
  expect(openRoutes()).toEqual(['ROOT']);
});

test.each([
  ['another link', 'tavorin://surprise', []],
  ['the same link, and then none', 'tavorin://detail/vod/asset/42', [null]],
])('a launch link is followed even if the same process was launched before with %s', async (_what, first, between) => {
  await start(first);
  await act(() => mockFinishStart(true));
  for (const link of [...between, 'tavorin://detail/vod/asset/42']) {
    await wait(10);
    jest.mocked(getInitialUrl).mockResolvedValue(link);
    act(() => redirectTo('PERSONALIZE_SCREEN'));
    await act(() => mockFinishStart(true));
  }
  await wait(10);
  expect(navigationRef.getCurrentRoute()?.name).toBe('DETAILS');
});

test('an outdated client shows only the update dialog, until its version is allowed again', async () => {
  const { state, dispatch } = await start(null);
  const { api, app, content, layout, featureControl, envConfiguration } = state().config;
  const requireVersion = (minimum_version: string) =>
    act(() =>
      dispatch(
        getConfigSuccess({
          api_config: api,
          app_config: { ...app, forced_update: true, minimum_version },
          content_config: content,
          layout_config: layout,
          feature_control: featureControl,
          envConfiguration,
        } as never),
      ),
    );
  requireVersion('999.0.0');
  expect(screen.queryByText('starting')).toBeNull();
  expect(screen.getByRole('button', { name: /update/i })).toBeTruthy();
  requireVersion('0');
  expect(screen.getByText('SPLASH_ANIMATION_SCREEN')).toBeTruthy();
});
