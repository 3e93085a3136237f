import { NavigationContext } from '@react-navigation/native';
import { act, renderHook, waitFor } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { appState } from 'src/platform/appState';
import type { ChannelMetadata } from 'src/services/content/types';
import { getChannelsStripeSuccess } from 'src/store/stripe/actions';
import { startStore } from 'src/store/testing/startStore';
import { useGuideDay } from './useGuideDay';

afterEach(() => jest.restoreAllMocks());

test('on return to the app the schedule is loaded again, without leaving the place where the user reads', async () => {
  const subscribe = jest.spyOn(appState, 'subscribe');
  const comeBack = () => act(() => subscribe.mock.calls.forEach(([listener]) => void listener('active')));
  let title = 'News';
  const { store, dispatch } = startStore(
    { Tv: { epg_list: '/epg' } },
    { '/epg': () => ({ body: { items: [{ airingId: 'news', channelId: 'nrk', itemType: 'EPG', title }] } }) },
  );
  dispatch(getChannelsStripeSuccess({ items: [{ id: 'nrk' } as ChannelMetadata] }));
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
  const shownTitle = () => result.current.shownPrograms.nrk?.[0]?.title;
  await waitFor(() => expect(shownTitle()).toBe('News'));
  title = 'Extra news';
  comeBack();
  await waitFor(() => expect(shownTitle()).toBe('Extra news'));
  expect(onFound).toHaveBeenCalledTimes(1);
});
