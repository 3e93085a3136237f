import { createNavigatorFactory, StackRouter, TabRouter, useNavigationBuilder } from '@react-navigation/core';
import { NavigationContainer } from '@react-navigation/native';
import { act, render } from '@testing-library/react-native';
import { getCurrentRoute, navigationRef, replaceWithTabScreen } from './navigation';
import { SCREEN } from './screens';

const navigatorOf = (router: typeof StackRouter | typeof TabRouter) =>
  createNavigatorFactory((props: any) => {
    const { state, descriptors, NavigationContent } = useNavigationBuilder(router as typeof StackRouter, props);
    return <NavigationContent>{state.routes.map(({ key }) => descriptors[key]?.render())}</NavigationContent>;
  })() as never as { Navigator: React.ComponentType<React.PropsWithChildren>; Screen: React.ComponentType<object> };

const [Root, Tabs, Pages] = [navigatorOf(StackRouter), navigatorOf(TabRouter), navigatorOf(StackRouter)];
const Nothing = () => null;
const screensOf = ({ Screen }: typeof Root, names: string[], component: React.ComponentType = Nothing) =>
  names.map((name) => <Screen key={name} {...{ name, component }} />);

const TabPages = () => <Pages.Navigator>{screensOf(Pages, ['HOME', SCREEN.DETAILS, SCREEN.PLAYER])}</Pages.Navigator>;
const AllTabs = () => <Tabs.Navigator>{screensOf(Tabs, ['films', 'sport'], TabPages)}</Tabs.Navigator>;

const inSport = (...pages: string[]) => ({
  name: SCREEN.ROOT,
  state: {
    index: 1,
    routes: [{ name: 'films' }, { name: 'sport', state: { routes: pages.map((name) => ({ name })) } }],
  },
});

test.each([
  ['in a tab', [inSport('HOME', SCREEN.PLAYER)], [SCREEN.ROOT], SCREEN.DETAILS],
  [
    'above the tabs',
    [inSport('HOME'), { name: SCREEN.PROFILE_SELECT }, { name: SCREEN.PLAYER }],
    [SCREEN.ROOT],
    SCREEN.DETAILS,
  ],
  [
    'before the tabs exist',
    [{ name: SCREEN.PROFILE_SELECT }, { name: SCREEN.PLAYER }],
    [SCREEN.PROFILE_SELECT],
    SCREEN.PROFILE_SELECT,
  ],
  ['without a screen below', [{ name: SCREEN.PLAYER }], [SCREEN.ROOT], 'HOME'],
])('a player %s is replaced with a page, or at least closed', async (_place, routes, left, current) => {
  render(
    <NavigationContainer ref={navigationRef} initialState={{ routes }}>
      <Root.Navigator>
        {screensOf(Root, [SCREEN.PROFILE_SELECT, SCREEN.PLAYER])}
        {screensOf(Root, [SCREEN.ROOT], AllTabs)}
      </Root.Navigator>
    </NavigationContainer>,
  );
  await act(async () => replaceWithTabScreen(SCREEN.DETAILS, { item: { id: 'film' } }));
  expect(navigationRef.getRootState()?.routes.map(({ name }) => name)).toEqual(left);
  expect(getCurrentRoute()?.name).toBe(current);
  if (current !== SCREEN.DETAILS) return;
  const tabs = navigationRef.getRootState()?.routes[0]?.state;
  expect(tabs?.routes[tabs.index ?? 0]?.state?.routes.map(({ name }) => name)).toEqual(['HOME', SCREEN.DETAILS]);
});
