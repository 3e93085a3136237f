import { createStackNavigator } from '@react-navigation/stack';
import { act, fireEvent, screen, within } from '@testing-library/react-native';
import { Text } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';
import { RealNavigation } from 'src/components/testing/RealNavigation';
import { showComponent } from 'src/components/testing/showComponent';
import { type CastDevice, cast } from 'src/platform/cast';
import { onHardwareBack } from 'src/platform/hardwareBack';
import { overrideOs } from 'src/platform/os';
import { navigationRef } from 'src/services/navigation/navigation';
import { SCREEN } from 'src/services/navigation/screens';
import type { StoreAction } from 'src/store/core/types';
import { setActiveProfile } from 'src/store/profiles/actions';
import { loginAsGuestSuccess, loginSuccess } from 'src/store/user/actions';
import { type HeaderConfig, useHeaderConfig } from './useHeaderConfig';

const Stack = createStackNavigator<Record<string, object | undefined>>();
const signedIn = loginSuccess({ accessToken: 'access', refreshToken: 'refresh' });

interface Opened {
  config?: HeaderConfig;
  params?: object;
  isScrolling?: boolean;
  actions?: StoreAction[];
}

const First = () => <Text>First page</Text>;
function Page({ config, isScrolling }: Opened) {
  const scroll = useSharedValue(0);
  useHeaderConfig({ ...config, pageScrollPosition: isScrolling ? scroll : undefined });
  return <Text>The page</Text>;
}

/** Opens a page with the given header from another page. */
function openPage({ config, params, isScrolling, actions }: Opened) {
  const shown = showComponent(
    <RealNavigation>
      <Stack.Navigator screenOptions={{ headerMode: 'screen', animation: 'none' }}>
        <Stack.Screen name="FIRST" component={First} options={{ headerShown: false }} />
        <Stack.Screen name="PAGE" initialParams={params}>
          {() => <Page config={config} isScrolling={isScrolling} />}
        </Stack.Screen>
        <Stack.Screen name={SCREEN.SEARCH} options={{ headerShown: false }}>
          {() => <Text>Search page</Text>}
        </Stack.Screen>
      </Stack.Navigator>
    </RealNavigation>,
    { actions },
  );
  act(() => navigationRef.navigate('PAGE'));
  return shown;
}

jest.mock('src/platform/hardwareBack', () => ({ onHardwareBack: jest.fn(() => () => {}) }));
const pressBackKey = () => jest.mocked(onHardwareBack).mock.lastCall?.[0]();

let reportDevices: (devices: CastDevice[]) => void;
beforeEach(() => {
  jest.spyOn(cast, 'onDevicesUpdated').mockImplementation((listener) => {
    reportDevices = listener;
    return () => {};
  });
  overrideOs('android');
});
afterEach(() => overrideOs(undefined));

const television = { deviceId: '1', friendlyName: 'Television' };

test('the title and the arrow of a plain header both go back one page', () => {
  for (const pressed of ['back_button', 'header_title_Languages']) {
    openPage({ params: { name: 'Languages' } });
    fireEvent.press(screen.getByTestId(pressed));
    expect(navigationRef.getCurrentRoute()?.name).toBe('FIRST');
    screen.unmount();
  }
});

test('a page can replace the buttons of its header, and what they do', () => {
  const onCustomPress = jest.fn();
  openPage({ config: { onCustomPress, headerRight: () => <Text>Edit</Text> } });
  fireEvent.press(screen.getByTestId('back_button'));
  expect(onCustomPress).toHaveBeenCalledTimes(1);
  expect(screen.getByText('Edit')).toBeOnTheScreen();
  expect(screen.getByText('The page')).toBeOnTheScreen();
});

test("the header's title is rendered only if the page passes its scroll position", () => {
  openPage({ config: { headerTitle: 'Fjord', headerTransparent: true } });
  expect(screen.queryByText('Fjord')).toBeNull();
  screen.unmount();
  openPage({ config: { headerTitle: 'Fjord', headerTransparent: true }, isScrolling: true });
  expect(screen.getByText('Fjord')).toHaveStyle({ opacity: 0 });
});

test('a tab page has the logo, search and settings, whether or not it scrolls under its header', async () => {
  for (const isScrolling of [true, false]) {
    openPage({ config: { isStickyHeader: true }, params: { isRoot: true }, isScrolling });
    expect(screen.getByTestId('header_root_left')).toBeOnTheScreen();
    expect(screen.getByTestId('header_account_menu_icon')).toBeOnTheScreen();
    fireEvent.press(screen.getByTestId('header_search_menu_icon'));
    expect(await screen.findByText('Search page')).toBeOnTheScreen();
    screen.unmount();
  }
});

test('a signed-in user can cast as soon as a receiver is found, a guest never', () => {
  for (const [session, canCast] of [
    [signedIn, true],
    [loginAsGuestSuccess(true), false],
  ] as const) {
    openPage({ params: { isRoot: true }, actions: [session] });
    expect(screen.queryByTestId('header_cast')).toBeNull();
    act(() => reportDevices([television]));
    expect(screen.queryAllByTestId('header_cast')).toHaveLength(canCast ? 1 : 0);
    screen.unmount();
  }
});

test('on iOS the cast button is there even without a receiver', () => {
  overrideOs('ios');
  const { state } = openPage({ config: { needsCast: true }, actions: [signedIn] });
  fireEvent.press(screen.getByTestId('header_cast'));
  expect(state().user.showCastModal).toBe(true);
});

test('in a kids profile, a press on the avatar first asks whether to leave kids mode', () => {
  const kid = { id: '2', name: 'Liv Marie', kids: true };
  overrideOs('ios');
  const { state } = openPage({ params: { isRoot: true }, actions: [signedIn, setActiveProfile(kid)] });
  const avatar = screen.getByTestId('profile_header_avatar');
  expect(within(avatar).getByText('LM')).toBeOnTheScreen();
  fireEvent.press(avatar);
  expect(state().profiles.exitKidsModalVisible).toBe(true);
  expect(navigationRef.getCurrentRoute()?.name).toBe('PAGE');
});

test('the back key goes back from the visible page, unless the page has switched that off', () => {
  openPage({ config: { isBackHandler: false } });
  expect(pressBackKey()).toBe(false);
  screen.unmount();

  openPage({});
  act(() => navigationRef.navigate(SCREEN.SEARCH));
  expect(pressBackKey()).toBe(false);
  act(() => navigationRef.goBack());
  act(() => expect(pressBackKey()).toBe(true));
  expect(navigationRef.getCurrentRoute()?.name).toBe('FIRST');
});
