import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import type { RouteTable } from 'src/environments/types';
import { type SentRequest, startStore } from 'src/store/testing/startStore';
import { useFavoritesDataManager } from './useFavoritesDataManager';

const routes = {
  Favorites: {
    all_favorites: '/favorites',
    single_favorite: '/favorites/:favoriteType/:itemId',
    manage_favorite_channels: '/favorites/channels',
  },
};

function favorites(table: RouteTable = routes, listStatus = 200) {
  const back = startStore(table, {
    '/favorites': () => ({ status: listStatus, body: { assetIds: ['film'] } }),
    '/favorites/asset/film%3Fa%2Fb': () => ({ body: {} }),
    '/favorites/channels': ({ body }: SentRequest) => ({ status: (body as any).channelIds.length ? 200 : 500 }),
  });
  const wrapper = ({ children }: { children: ReactNode }) => (
    <Provider store={back.store as never}>{children}</Provider>
  );
  const { result } = renderHook(() => useFavoritesDataManager(), { wrapper });
  return { ...back, hook: () => result.current };
}

test('the list is requested for the current session, and a failed load leaves no list', async () => {
  const { hook, sent } = favorites();
  await act(() => hook().getFavoritesList());
  expect(hook()).toMatchObject({ data: { assetIds: ['film'] }, isFetching: false });
  expect(sent[0]).toMatchObject({
    authorization: 'Bearer access',
    query: { entitlementTag: 'tag', includeTvods: 'true' },
  });

  const failing = favorites(routes, 500);
  await act(() => failing.hook().getFavoritesList());
  expect(failing.hook()).toMatchObject({ data: undefined, isFetching: false, error: expect.any(Error) });
});

test('an id is encoded in the address, and an invalid id changes nothing', async () => {
  const { hook, sent } = favorites();
  await hook().addToFavorites('film?a/b', 'asset');
  await hook().removeFromFavorites('film?a/b', 'asset');
  expect(sent.map(({ method, query }) => [method, query.favoriteType])).toEqual([
    ['PUT', 'asset'],
    ['DELETE', 'asset'],
  ]);
  await expect(hook().addToFavorites('', 'series')).rejects.toThrow();
  await expect(hook().removeFromFavorites('..', 'series')).rejects.toThrow();
  expect(sent).toHaveLength(2);
});

test('a change fails if the back end rejects it, or if there is no address for it', async () => {
  const { hook } = favorites();
  expect(await hook().updateFavoritesChannelList(['nrk'])).toBe(true);
  expect(await hook().updateFavoritesChannelList([])).toBe(false);
  await expect(hook().addToFavorites('unknown', 'asset')).rejects.toThrow();
  await expect(favorites({}).hook().addToFavorites('film', 'asset')).rejects.toThrow();
});
