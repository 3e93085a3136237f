import { NavigationContext } from '@react-navigation/native';
import { act, renderHook, waitFor } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { appState } from 'src/platform/appState';
import type { ChannelMetadata } from 'src/services/content/types';
import { getChannelsStripeSuccess } from 'src/store/stripe/actions';
import { type FakeResponse, type SentRequest, startStore } from 'src/store/testing/startStore';
import { useGuideDay } from './useGuideDay';

afterEach(() => jest.restoreAllMocks());

/** Shows today's guide of these channels. `respond` is the back end. */
function showGuide(channelIds: string[], respond: (request: SentRequest) => FakeResponse) {
  const { store, dispatch } = startStore({ Tv: { epg_list: '/epg' } }, { '/epg': respond });
  dispatch(getChannelsStripeSuccess({ items: channelIds.map((id) => ({ id }) as ChannelMetadata) }));
  const navigation = { isFocused: () => true, addListener: () => () => {} };
  const onFound = jest.fn();
  const today = new Date();
  const { result } = renderHook(() => useGuideDay(today, onFound), {
    wrapper: ({ children }: { children: ReactNode }) => (
      <Provider store={store as never}>
        <NavigationContext value={navigation as never}>{children}</NavigationContext>
      </Provider>
    ),
  });
  return { result, onFound };
}

test('on return to the app the schedule is loaded again, without leaving the place where the user reads', async () => {
  const subscribe = jest.spyOn(appState, 'subscribe');
  const comeBack = () => act(() => subscribe.mock.calls.forEach(([listener]) => void listener('active')));
  let title = 'News';
  const { result, onFound } = showGuide(['nrk'], () => ({
    body: { items: [{ airingId: 'news', channelId: 'nrk', itemType: 'EPG', title }] },
  }));
  const shownTitle = () => result.current.shownPrograms.nrk?.[0]?.title;
  await waitFor(() => expect(shownTitle()).toBe('News'));
  title = 'Extra news';
  comeBack();
  await waitFor(() => expect(shownTitle()).toBe('Extra news'));
  expect(onFound).toHaveBeenCalledTimes(1);
});

test('channels whose programmes failed to load are loaded again, and the others stay visible meanwhile', async () => {
  jest.useFakeTimers();
  const channelIds = Array.from({ length: 60 }, (_, index) => `c${index}`);
  let failures = 1;
  const { result, onFound } = showGuide(channelIds, () => (failures-- > 0 ? { status: 500 } : { body: { items: [] } }));
  const shownCount = () => Object.keys(result.current.shownPrograms).length;
  await act(() => jest.advanceTimersByTimeAsync(1000));
  expect([shownCount(), result.current.hasFailed]).toEqual([45, false]);
  await act(() => jest.advanceTimersByTimeAsync(5000));
  expect(shownCount()).toBe(60);
  expect(onFound).toHaveBeenCalledTimes(1);
  jest.useRealTimers();
});
