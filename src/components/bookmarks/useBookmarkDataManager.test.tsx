import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { selectBookmarks } from 'src/store/bookmarks/selectors';
import { setActiveProfile } from 'src/store/profiles/actions';
import { delayedResponse, type FakeResponse, startStore } from 'src/store/testing/startStore';
import { logoutSuccess } from 'src/store/user/actions';
import { useBookmarkDataManager } from './useBookmarkDataManager';

const items = [{ assetId: 'film', currentPosition: 60 }];
const onRemoved = jest.fn();
const onRemoveFailed = jest.fn();
beforeEach(() => jest.clearAllMocks());

function bookmarks(deleteStatus = 204, saved: FakeResponse | Promise<FakeResponse> = { body: { items } }) {
  const back = startStore(
    { Vod: { bookmark: '/bookmark' } },
    {
      '/bookmark': ({ method }) => (method === 'POST' ? saved : { body: { items } }),
      '/bookmark/asset/film': () => ({ status: deleteStatus, body: deleteStatus === 204 ? undefined : {} }),
    },
  );
  const wrapper = ({ children }: { children: ReactNode }) => (
    <Provider store={back.store as never}>{children}</Provider>
  );
  const { result } = renderHook(() => useBookmarkDataManager(onRemoved, onRemoveFailed), { wrapper });
  return { ...back, hook: () => result.current, requests: () => back.sent.map(({ method }) => method) };
}

test('bookmarks are loaded for the active profile, but not after a logout', async () => {
  const { hook, sent, store, dispatch } = bookmarks();
  dispatch(setActiveProfile({ id: 'one' } as never));
  await act(() => hook().getBookmarkData());
  expect(sent[0]).toMatchObject({ authorization: 'Bearer access', query: { profileId: 'one' } });
  expect(selectBookmarks(store.getState() as never)).toEqual({ film: items[0] });

  dispatch(logoutSuccess());
  await act(() => hook().getBookmarkData());
  expect(sent).toHaveLength(1);
});

test('a response that arrives after a change of profile is not stored', async () => {
  const { hook, store, dispatch } = bookmarks();
  await act(async () => {
    const reading = hook().getBookmarkData();
    dispatch(setActiveProfile({ id: 'two' } as never));
    await reading;
  });
  expect(selectBookmarks(store.getState() as never)).toBeUndefined();
});

test('a saved bookmark is in the store at once, and the list is loaded again a moment later', async () => {
  jest.useFakeTimers();
  const { hook, sent, store, requests } = bookmarks();
  const bookmark = { currentPosition: 5, assetId: 'film', sessionId: 's', deviceId: 'd' };
  await act(async () => {
    const saving = hook().setBookmarkData(bookmark);
    expect(selectBookmarks(store.getState() as never)?.film?.currentPosition).toBe(5);
    await saving;
  });
  expect(sent.map(({ body }) => body)).toEqual([bookmark]);
  await act(() => jest.advanceTimersByTimeAsync(200));
  expect(requests()).toEqual(['POST', 'GET']);
  jest.useRealTimers();
});

test.each([
  [204, ['DELETE', 'GET'], [['asset']], 0],
  [200, ['DELETE', 'GET'], [['asset']], 0],
  [500, ['DELETE'], [], 1],
])(
  'what follows if the back end responds to a deletion with %i',
  async (status, expectedRequests, removed, failures) => {
    const { hook, requests } = bookmarks(status);
    await act(() => hook().deleteBookmarkData('asset', 'film'));
    expect(requests()).toEqual(expectedRequests);
    expect(onRemoved.mock.calls).toEqual(removed);
    expect(onRemoveFailed).toHaveBeenCalledTimes(failures);
    expect(hook().isLoading).toBe(false);
  },
);

test('a title is removed only after its last position has been sent, so that it doesn’t come back', async () => {
  const saved = delayedResponse();
  const { hook, requests } = bookmarks(204, saved.response);
  await act(async () => {
    void hook().setBookmarkData({ currentPosition: 5, assetId: 'film', sessionId: 's', deviceId: 'd' });
    const removing = hook().deleteBookmarkData('asset', 'film');
    await new Promise((resolve) => setTimeout(resolve));
    expect(requests()).toEqual(['POST']);
    saved.arrive({});
    await removing;
  });
  expect(requests().slice(0, 2)).toEqual(['POST', 'DELETE']);
});
