import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import { act, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { nativeDevice } from 'src/platform/testing/nativeDevice';
import { refreshTimes } from 'src/services/refresh/refreshTimes';
import { getConfigSuccess } from 'src/store/config/actions';
import { startStore } from 'src/store/testing/startStore';
import { ChannelDetailsScreen } from './ChannelDetailsScreen';

afterEach(() => jest.useRealTimers());

test('a channel’s page that stays open shows the new day in the morning, also if the phone is still connecting then', async () => {
  jest.useFakeTimers({ now: new Date(2026, 2, 1, 20) });
  nativeDevice.emitAppState('active');
  let status = 200;
  const { store, state } = startStore({ Tv: { catchupxdaysago: '/list' } } as never, {
    '/list': ({ query }) => ({
      status,
      body: { items: [{ id: 'news', title: `News ${new Date(Number(query.startTs)).getDate()}` }], totalCount: 1 },
    }),
  });
  const datasource = { Service: 'Tv', request: { method: 'catchupxdaysago' }, params: { filter: ['x[today-0]'] } };
  const today = { id: 'day', module: 'STRIPE', type: 'LANDSCAPE_M', title: 'today-0', datasource };
  const content_config = { configs: [{ id: 'channel', intent: 'CHANNEL_DETAILS', modules: [today] }] };
  store.dispatch(getConfigSuccess({ api_config: state().config.api, layout_config: {}, content_config } as never));
  const navigation = { setOptions: () => {}, isFocused: () => true, addListener: () => () => {} } as never;
  const route = { key: 'c', name: 'CHANNEL_DETAILS', params: { channelId: 'c1' } } as never;
  const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
  render(
    <Provider store={store as never}>
      <NavigationContext value={navigation}>
        <NavigationRouteContext value={route}>
          <ChannelDetailsScreen navigation={navigation} route={route} />
        </NavigationRouteContext>
      </NavigationContext>
    </Provider>,
  );
  await pass(1000);
  const continueAt = async (time: Date) => {
    jest.setSystemTime(time);
    act(() => refreshTimes.emit());
    await pass(1000);
  };
  // The row of the new day would still be empty.
  await continueAt(new Date(2026, 2, 2, 0, 10));
  expect(screen.getByText('Sunday 1 March')).toBeTruthy();
  expect(screen.getByText('News 1')).toBeTruthy();

  status = 500;
  await continueAt(new Date(2026, 2, 2, 8));
  expect(screen.queryByText('News 1')).toBeNull();
  status = 200;
  await pass(60_000);
  expect(screen.getByText('Monday 2 March')).toBeTruthy();
  expect(screen.getByText('News 2')).toBeTruthy();
});
