import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import { act, render, screen } from '@testing-library/react-native';
import { RefreshControl, ScrollView, StyleSheet } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { showComponent } from 'src/components/testing/showComponent';
import * as reachability from 'src/platform/reachability';
import { getConfigSuccess } from 'src/store/config/actions';
import { delayedResponse, startStore } from 'src/store/testing/startStore';
import { ModularPage } from './ModularPage';

const STATUS_BAR = 47;
const HEADER_BAR = 48;

const navigation = { setOptions: () => {}, isFocused: () => true, addListener: () => () => {} } as never;

function RootPage({ moduleConfig }: { moduleConfig: object }) {
  const route = { key: 'home', name: 'MODULAR_ROOT', params: { isRoot: true, moduleConfig } } as never;
  return (
    <NavigationContext value={navigation}>
      <NavigationRouteContext value={route}>
        <ModularPage navigation={navigation} route={route} />
      </NavigationRouteContext>
    </NavigationContext>
  );
}

const moduleOf = (type: string) => ({ id: type, module: 'STRIPE', type, items: [] });

const showPage = (type: string) =>
  showComponent(
    <SafeAreaInsetsContext value={{ top: STATUS_BAR, bottom: 0, left: 0, right: 0 }}>
      <RootPage moduleConfig={{ id: 'home', title: 'Home', modules: [moduleOf(type)] }} />
    </SafeAreaInsetsContext>,
  );

const topOfPage = () =>
  StyleSheet.flatten(screen.UNSAFE_getAllByType(ScrollView)[0]?.props.contentContainerStyle).paddingTop;

test.each([
  ['gallery, which leaves room for the header,', 'GALLERY', STATUS_BAR],
  ['first row', 'PORTRAIT', STATUS_BAR + HEADER_BAR],
])("a tab's %s starts below a phone's status bar", (_first, type, top) => {
  showPage(type);
  expect(topOfPage()).toBe(top);
});

test('when the operator removes the gallery of an open page, its first row doesn’t slip below the header', async () => {
  const { dispatch } = showPage('GALLERY');
  const page = { id: 'home', title: 'Home', modules: [moduleOf('PORTRAIT')] };
  await dispatch(getConfigSuccess({ layout_config: {}, content_config: { configs: [page] } } as never));
  expect(topOfPage()).toBe(STATUS_BAR + HEADER_BAR);
});

test('a page of favourites without any content says so', () => {
  const moduleConfig = { id: '7', title: 'Favourites', intent: 'FAVORITES', modules: [] };
  showComponent(<RootPage moduleConfig={moduleConfig} />);
  expect(screen.getByText(/Favorites/)).toBeTruthy();
});

describe('the spinner of a pull', () => {
  const datasource = { Service: 'Vod', request: { method: 'gallery' } };
  const moduleConfig = {
    id: 'home',
    title: 'Home',
    modules: [{ id: 'g', module: 'STRIPE', type: 'GALLERY', datasource }],
  };
  const films = { body: { items: [{ id: 'film', title: 'Isfjorden', itemType: 'VOD' }], resultCount: 1 } };

  async function pull() {
    let response: ReturnType<typeof delayedResponse>['response'] | typeof films = films;
    const connection = jest.spyOn(reachability, 'useReachability');
    connection.mockReturnValue({ isConnected: true } as never);
    const { store } = startStore({ Vod: { gallery: '/gallery' } } as never, { '/gallery': () => response });
    const page = () => (
      <Provider store={store as never}>
        <RootPage moduleConfig={moduleConfig} />
      </Provider>
    );
    const { rerender } = render(page());
    await act(async () => {});
    const control = () => screen.UNSAFE_getByType(RefreshControl).props;
    const next = delayedResponse();
    response = next.response;
    await act(async () => void control().onRefresh());
    return { isTurning: () => control().refreshing, arrive: next.arrive, connection, update: () => rerender(page()) };
  }

  test.each([
    ['loaded', films],
    ['failed', { status: 500 }],
  ])('stays until the gallery has %s', async (_how, response) => {
    const { isTurning, arrive } = await pull();
    expect(isTurning()).toBe(true);
    await act(async () => arrive(response));
    expect(isTurning()).toBe(false);
  });

  test('is gone after a lost connection', async () => {
    const { isTurning, connection, update } = await pull();
    connection.mockReturnValue({ isConnected: false } as never);
    await act(async () => update());
    connection.mockReturnValue({ isConnected: true } as never);
    await act(async () => update());
    expect(isTurning()).toBe(false);
  });
});
