import { StackActions } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, fireEvent, screen, within } from '@testing-library/react-native';
import { Text } from 'react-native';
import { Path } from 'react-native-svg';
import { RealNavigation } from 'src/components/testing/RealNavigation';
import { showComponent } from 'src/components/testing/showComponent';
import type { AppConfiguration, AppModuleConfig, AppPageConfig, EditorialItem, PageStyling } from 'src/config/types';
import { Image } from 'src/platform/image';
import { useEditorialItemPress } from 'src/screens/ModularPage/editorial/useEditorialItemPress';
import { getCurrentRoute, navigateToScreen, navigationRef } from 'src/services/navigation/navigation';
import { SCREEN } from 'src/services/navigation/screens';
import { GET_CONFIG, getConfigSuccess, preloadConfigSuccess } from 'src/store/config/actions';
import { hidePlayer, showPlayerSetItem } from 'src/store/player/actions';
import { SET_APP_LANGUAGE } from 'src/store/user/actions';
import { EventName, TimeTrackingService } from 'src/tracking/timing/TimeTrackingService';
import { loadLazyScreens } from '../lazyScreens/loadLazyScreens';
import { TabNavigator } from './TabNavigator';

const mockTitled = (kind: string, title: string) => <Text>{`${kind} ${title}`}</Text>;
/** A page with a link to the home tab. */
function MockPage({ navigation, route }: any) {
  const press = useEditorialItemPress({ navigation });
  const action = { type: 'PAGE_LINK', page_id: `id of ${HOME}` };
  return (
    <Text onPress={() => press({ action } as EditorialItem)}>{`page ${route.params.moduleConfig?.title ?? ''}`}</Text>
  );
}
jest.mock('src/screens/ModularPage/ModularPage', () => ({ ModularPage: MockPage }));
jest.mock('src/screens/ModularPage/CollectionPage', () => ({
  CollectionPage: ({ route }: any) => mockTitled('collection', route.params.title),
}));
jest.mock('src/screens/EPG/EPGWrapper', () => ({ EPGWrapper: () => mockTitled('programme', 'guide') }));

// React Navigation warns about each page that has the same name as the tab around it.
jest.spyOn(console, 'warn').mockImplementation();

beforeAll(loadLazyScreens);

const HOME = 'MODULE_MAIN_MENU_HOME';

const aPage = (title: string, change: Partial<AppPageConfig> = {}): AppPageConfig => ({
  title,
  id: `id of ${title}`,
  type: 'modular_page',
  modules: [],
  ...change,
});

const RootStack = createStackNavigator<Record<string, object | undefined>>();

const aConfiguration = (pages: AppPageConfig[], icon = 'ico_home') =>
  getConfigSuccess({
    layout_config: {},
    content_config: { main_menu: pages.map(({ title, id }) => ({ title, id, icon })), configs: pages },
  } as unknown as AppConfiguration);

function showTabs(pages: AppPageConfig[], icon?: string) {
  return showComponent(
    <RealNavigation>
      <RootStack.Navigator screenOptions={{ headerShown: false, animation: 'none' }}>
        <RootStack.Screen name={SCREEN.ROOT} component={TabNavigator} />
      </RootStack.Navigator>
    </RealNavigation>,
    { actions: [aConfiguration(pages, icon)] },
  );
}

const pressTab = (title: string) => fireEvent.press(screen.getByTestId(`footer_${title.toLowerCase()}`));
const shownPage = () => getCurrentRoute()?.params?.moduleConfig?.id;

test('each page of the menu is a tab, even if two pages have the same title or none', () => {
  showTabs([aPage(HOME), aPage('Films'), aPage('Films', { id: 'another' }), aPage('', { id: 'untitled' })]);
  expect(screen.getAllByRole('tab')).toHaveLength(4);
  expect(screen.getByText(`page ${HOME}`)).toBeOnTheScreen();
  for (const [name, id] of [
    ['Films', 'id of Films'],
    ['another', 'another'],
    ['untitled', 'untitled'],
  ] as const) {
    pressTab(name);
    expect(shownPage()).toBe(id);
  }
});

test('a tab shows its new page as soon as a newer configuration gives it another one', async () => {
  const { dispatch } = showTabs([aPage(HOME), aPage('Films')]);
  pressTab('Films');
  act(() => navigateToScreen(SCREEN.ROOT, { screen: 'Films', params: { screen: SCREEN.PAGE, params: {} } }));
  pressTab(HOME);
  await dispatch(aConfiguration([aPage(HOME), aPage('Films', { id: 'new' }), aPage('Films')]));
  pressTab('Films');
  expect(shownPage()).toBe('new');
});

const channelList = (id: string) =>
  ({
    id,
    module: 'COLLECTION',
    type: 'LANDSCAPE_M',
    datasource: { request: { method: 'channelswithcatchup' } },
    style: { stripe: { width: 1 } },
  }) as unknown as AppModuleConfig;

test.each([
  ['edits a page', [aPage(HOME), aPage('Films', { modules: [{ id: 'new' } as AppModuleConfig] })], 'page Films'],
  [
    'changes a colour',
    [aPage(HOME, { intent: 'HOME', pageStyle: { backgroundColor: '#111' } as never }), aPage('Films')],
    'page Films',
  ],
  ['adds a tab and moves others', [aPage('New'), aPage('Films'), aPage(HOME)], 'page Films'],
  ['puts another page into the tab', [aPage(HOME), aPage('Films', { id: 'other' })], 'page Films'],
  [
    'puts the catch-up channels into the tab',
    [aPage(HOME), aPage('Films', { modules: [channelList('1')] })],
    'collection Films',
  ],
  ['removes the tab', [aPage(HOME)], `page ${HOME}`],
])('an open screen stays while the operator %s, and the way back leads to the new page', async (_, pages, expected) => {
  jest.useFakeTimers();
  const { dispatch } = showTabs([aPage(HOME), aPage('Films'), aPage('Crime')]);
  pressTab('Films');
  act(() => navigationRef.dispatch(StackActions.push('Crime', { moduleConfig: aPage('Crime') })));
  const opened = screen.getByText('page Crime');
  await dispatch(aConfiguration(pages));
  expect(screen.getByText('page Crime')).toBe(opened);
  // Only a tab without an icon shows its title.
  expect(screen.queryByText('Films')).toBeNull();

  act(() => navigationRef.goBack());
  screen.getByText(expected);
  expect(screen.getAllByRole('tab')).toHaveLength(pages.length);
  if (shownPage()) expect(pages.map(({ id }) => id)).toContain(shownPage());
  jest.useRealTimers();
});

test('a page that a link has opened in a new tab stays when the operator removes that tab again', async () => {
  const { dispatch } = showTabs([aPage(HOME)]);
  const open = (tab: string, title: string) => {
    const page = { screen: SCREEN.PAGE, params: { moduleConfig: aPage(title) }, initial: false };
    act(() => navigateToScreen(SCREEN.ROOT, { screen: tab, params: page } as never));
  };
  open(HOME, 'Crime');
  await dispatch(aConfiguration([aPage(HOME), aPage('New')]));
  open('New', 'Linked');
  await dispatch(aConfiguration([aPage(HOME)]));
  screen.getByText('page Linked');
});

test('the list of catch-up channels follows the operator’s edits', async () => {
  const { dispatch } = showTabs([aPage('Catch-up', { modules: [channelList('1')] })]);
  await dispatch(aConfiguration([aPage('Catch-up', { modules: [channelList('2')] })]));
  expect(getCurrentRoute()?.params).toMatchObject({ collection: { id: '2' } });
});

test('a tab shows its new icon as soon as a newer configuration gives it another one', async () => {
  const { dispatch } = showTabs([aPage(HOME), aPage('Films')]);
  await dispatch(aConfiguration([aPage(HOME), aPage('Films')], 'ico_unknown'));
  screen.getByText('Films');
});

test('the built-in TV page shows the programme guide', () => {
  showTabs([aPage('TV', { id: 'LIVE_TV' })]);
  screen.getByText('programme guide');
});

test('if the menu has no pages, the user can restart the client', () => {
  showTabs([]);
  expect(screen.queryAllByRole('tab')).toEqual([]);
  screen.getByText('Retry');
});

test('a tab whose icon is unknown or can’t be loaded shows its title', async () => {
  const { dispatch } = showTabs([aPage(HOME), aPage('Films')], 'ico_unknown');
  fireEvent.press(screen.getByText('Films'));
  expect(screen.getByText('page Films')).toBeOnTheScreen();

  await dispatch(aConfiguration([aPage(HOME), aPage('Films')], 'https://pictures.example/films.png'));
  expect(screen.queryByText('Films')).toBeNull();
  fireEvent(within(screen.getByTestId('footer_films')).UNSAFE_getByType(Image), 'error');
  screen.getByText('Films');
});

test('the icons have the text colour of the page, so that they are visible on a light background', () => {
  const pageStyle = { bodyColor: '#202020' } as PageStyling;
  showTabs([aPage(HOME), aPage('Films', { pageStyle })]);
  pressTab('Films');
  const [icon] = within(screen.getByTestId('footer_films')).UNSAFE_getAllByType(Path);
  expect(icon?.props.stroke).toBe(pageStyle.bodyColor);
});

test('pressing a tab again, or a link to it, or leaving it, closes what was opened in it', () => {
  showTabs([aPage(HOME), aPage('Films')]);
  const openPage = () =>
    act(() => navigateToScreen(SCREEN.ROOT, { screen: HOME, params: { screen: SCREEN.PAGE, params: {} } }));

  openPage();
  expect(getCurrentRoute()?.name).toBe(SCREEN.PAGE);
  pressTab(HOME);
  expect(getCurrentRoute()?.name).toBe(SCREEN.MODULAR_ROOT);
  const complain = jest.spyOn(console, 'error');
  pressTab(HOME);
  expect(complain).not.toHaveBeenCalled();

  openPage();
  fireEvent.press(screen.getByText('page'));
  expect(getCurrentRoute()?.name).toBe(SCREEN.MODULAR_ROOT);

  openPage();
  pressTab('Films');
  pressTab(HOME);
  expect(getCurrentRoute()?.name).toBe(SCREEN.MODULAR_ROOT);
});

test('only the first tab applies a newer configuration, even if it is already open', async () => {
  const { dispatch, dispatchedTypes } = showTabs([aPage('Films'), aPage(HOME)]);
  await dispatch(preloadConfigSuccess(1, true));
  for (const [title, loads] of [
    [HOME, 0],
    ['Films', 1],
    ['Films', 2],
  ] as const) {
    pressTab(title);
    await act(async () => {});
    expect(dispatchedTypes().filter((type) => type === GET_CONFIG || type === SET_APP_LANGUAGE)).toEqual(
      Array(loads).fill([GET_CONFIG, SET_APP_LANGUAGE]).flat(),
    );
  }
});

test('the loading time of the home page is measured from the press of its tab', () => {
  const startTrackTime = jest.spyOn(TimeTrackingService, 'startTrackTime').mockImplementation();
  showTabs([aPage('Films'), aPage(HOME)]);
  pressTab('Films');
  expect(startTrackTime).not.toHaveBeenCalled();
  pressTab(HOME);
  expect(startTrackTime).toHaveBeenCalledWith(EventName.SHOW_HOMESCREEN);
});

test('the tab bar is hidden while the player is open', async () => {
  const { dispatch } = showTabs([aPage(HOME)]);
  await dispatch(showPlayerSetItem({} as never));
  expect(screen.queryAllByRole('tab')).toHaveLength(0);
  await dispatch(hidePlayer());
  expect(screen.getAllByRole('tab')).toHaveLength(1);
});

test('a page that starts with the catch-up channels opens as a list of them', () => {
  showTabs([aPage('Catch-up', { modules: [channelList('1')] })]);
  expect(screen.getByText('collection Catch-up')).toBeOnTheScreen();
  expect(getCurrentRoute()).toMatchObject({
    name: SCREEN.CATCHUP_PAGE,
    params: { isRoot: false, moduleStyle: { width: 1 }, collection: { id: '1' } },
  });
});
