import { act, renderHook } from '@testing-library/react-native';
import { type ReactNode, useState } from 'react';
import { Provider } from 'react-redux';
import { legacy_createStore } from 'redux';
import { nativeDevice } from 'src/platform/testing/nativeDevice';
import type { StripeData } from 'src/services/content/types';
import { useNowNextLazyLoading } from './useNowNextLazyLoading';

const channelIds = Array.from({ length: 14 }, (_, index) => ({ id: `c${index}` }));
const withChannels = (items: { id: string }[], kids = false) => ({
  stripe: { channel: { channels: { items } } },
  profiles: { activeProfile: { kids } },
});
const store = legacy_createStore(
  (state = withChannels(channelIds), action: { type: string; items?: { id: string }[] }) =>
    action.items ? withChannels(action.items) : state,
);
const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>;

const datasource = { Service: 'Tv', request: { method: 'nowandnext' }, params: { filter: ['mine[1]'] } };
const getStripeData = jest.fn(async ({ datasource: { params } }: any): Promise<StripeData> => {
  const channelFilter = params.filter.find((filter: string) => filter.startsWith('channelIds')) ?? 'channelIds[]';
  return {
    items: channelFilter
      .slice('channelIds['.length, -1)
      .split(',')
      .map((channel_id: string) => ({ channel_id })),
  };
});
beforeEach(() => getStripeData.mockClear());

test('a row loads its first channels, reports their number to the page, and starts again when it is refreshed', async () => {
  const onDataRetrieved = jest.fn();
  const { result } = renderHook(
    () => {
      const [loadingAttempt, onSetLoadingAttempt] = useState(0);
      const row = { itemId: 'row', lastViewableItem: 6, stripeIndex: 1, loadingAttempt, onSetLoadingAttempt };
      return useNowNextLazyLoading({ ...row, datasource, getStripeData, onDataRetrieved });
    },
    { wrapper },
  );
  await act(async () => {});
  expect(getStripeData).toHaveBeenCalledTimes(1);
  expect(getStripeData.mock.lastCall?.[0]).toMatchObject({ noLoading: false });
  expect(onDataRetrieved).toHaveBeenCalledWith('row', 12);
  expect(result.current).toMatchObject({ totalItems: 14, allItemsLoaded: false });

  await act(() => result.current.onEndReached());
  expect(result.current.items).toHaveLength(14);
  expect(result.current.allItemsLoaded).toBe(true);

  await act(async () => result.current.onRefresh());
  expect(result.current.items).toHaveLength(12);
  expect(onDataRetrieved).toHaveBeenCalledTimes(2);
});

test('a list that is no row of a page opens at the given channel', async () => {
  const { result } = renderHook(() => useNowNextLazyLoading({ datasource, getStripeData, initialChannelId: 'c13' }), {
    wrapper,
  });
  await act(async () => {});
  expect(result.current.initialScrollIndex).toBe(13);
  expect(result.current.items).toHaveLength(14);
  expect(getStripeData).toHaveBeenCalledTimes(1);
  await act(async () => result.current.onVisible(12, 13));
  expect(getStripeData).toHaveBeenCalledTimes(2);
});

test.each([
  { viewer: 'an adult', kids: false, listed: ['playing', 'sent', 'missing'] },
  { viewer: 'a child', kids: true, listed: ['playing', 'sent'] },
])('$viewer finds $listed in the list around a playing channel', async ({ kids, listed }) => {
  const items = ['playing', 'sent', 'missing'].map((id) => ({ id }));
  const profileStore = legacy_createStore(() => withChannels(items, kids));
  const list = { datasource, getStripeData: async () => ({ items: [{ channel_id: 'sent' }] }) };
  const { result } = renderHook(() => useNowNextLazyLoading({ ...list, initialChannelId: 'playing' }), {
    wrapper: ({ children }: { children: ReactNode }) => <Provider store={profileStore}>{children}</Provider>,
  });
  await act(async () => {});
  expect(result.current.items.map(({ channel_id }) => channel_id)).toEqual(listed);
});

test('during an outage, an open list is requested less and less often, and a closed one no more', async () => {
  jest.useFakeTimers({ now: Date.UTC(2026, 11, 28, 19) });
  nativeDevice.emitAppState('active');
  const refuse = jest.fn(() => Promise.reject(new Error('overloaded')));
  const list = { datasource, getStripeData: refuse, updateWhenPlayerVisible: true };
  const { result, unmount } = renderHook(() => useNowNextLazyLoading(list), { wrapper });
  const requestsIn = async (minutes: number) => {
    refuse.mockClear();
    for (let minute = 0; minute < minutes; minute++) await act(() => jest.advanceTimersByTimeAsync(60_000));
    return refuse.mock.calls.length;
  };
  expect(await requestsIn(3)).toBe(3);
  await requestsIn(12);
  expect(await requestsIn(10)).toBe(2);

  while ((await requestsIn(1)) === 0);
  await requestsIn(3);
  await act(() => result.current.onEndReached());
  // The second page has just failed, but the first one doesn't wait longer because of that.
  expect(await requestsIn(3)).toBe(2);
  unmount();
  expect(await requestsIn(10)).toBe(0);
  jest.useRealTimers();
});

test('a list loads again for another user', async () => {
  const getForAdults = jest.fn(getStripeData);
  const { rerender } = renderHook(
    (load: typeof getStripeData) => useNowNextLazyLoading({ datasource, getStripeData: load }),
    {
      wrapper,
      initialProps: getStripeData,
    },
  );
  await act(async () => {});
  await act(async () => rerender(getForAdults));
  await act(async () => rerender(getForAdults));
  expect(getForAdults).toHaveBeenCalledTimes(1);
});

test('a row without channels reports no items but no failure, and loads when the channels arrive', async () => {
  store.dispatch({ type: 'channels', items: [] });
  const page = { onDataRetrieved: jest.fn(), onFailure: jest.fn() };
  const { result } = renderHook(
    () => {
      const [loadingAttempt, onSetLoadingAttempt] = useState(0);
      const row = { itemId: 'row', lastViewableItem: 6, stripeIndex: 1, loadingAttempt, onSetLoadingAttempt };
      return useNowNextLazyLoading({ ...row, ...page, datasource, getStripeData });
    },
    { wrapper },
  );
  await act(async () => {});
  expect(page.onDataRetrieved).toHaveBeenCalledWith('row', 0);
  expect(page.onFailure).not.toHaveBeenCalled();
  await act(async () => void store.dispatch({ type: 'channels', items: channelIds }));
  expect(result.current.items).toHaveLength(12);
});
