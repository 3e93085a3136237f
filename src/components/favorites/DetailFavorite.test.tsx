import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { ActionBannerContext } from 'src/components/banner/useActionBanner';
import { DEFAULT_PAGE_STYLING } from 'src/config/pageStyling';
import type { ContentMetadata } from 'src/services/content/types';
import { delayedResponse, type FakeResponse, startStore } from 'src/store/testing/startStore';
import { DetailFavorite } from './DetailFavorite';

const episode: ContentMetadata = { id: 'e1', type: 'episode', item_type: 'VOD', series_id: 's1', title: 'Series' };

async function showHeart(item: ContentMetadata, list: FakeResponse | Promise<FakeResponse>, changes: number[]) {
  const routes = { Favorites: { all_favorites: '/list', single_favorite: '/one/:favoriteType/:itemId' } };
  const { store, sent } = startStore(routes, {
    '/list': () => list,
    '/one/series/s1': () => ({ status: changes.shift(), body: {} }),
  });
  const showBanner = jest.fn();
  render(
    <Provider store={store as never}>
      <ActionBannerContext value={{ showBanner, hideBanner() {} }}>
        <DetailFavorite item={item} pageStyle={DEFAULT_PAGE_STYLING} />
      </ActionBannerContext>
    </Provider>,
  );
  await act(async () => {});
  return {
    press: () => act(async () => void fireEvent.press(screen.getByRole('button'))),
    isFavorite: () => screen.queryByTestId('dp_remove_from_favorite_button') !== null,
    said: () => showBanner.mock.lastCall?.[0].message,
    changed: () => sent.flatMap(({ method, path }) => (path === '/list' ? [] : `${method} ${path}`)),
  };
}

test.each(['episode', 'program'])(
  'an item of the type %s shows whether its series is a favourite, and a change counts only if the back end accepts it',
  async (type) => {
    const heart = await showHeart({ ...episode, type }, { body: { seriesIds: ['s1'] } }, [500, 200]);
    expect(heart.isFavorite()).toBe(true);
    await heart.press();
    expect(heart.isFavorite()).toBe(true);
    expect(heart.said()).toBe('NOTIFICATION_REMOVE_ASSET_FROM_FAVORITES_ERROR_BODY');
    await heart.press();
    expect(heart.isFavorite()).toBe(false);
    expect(heart.said()).toBe('SCREEN_SERIES_NOTIFICATION_REMOVE_FROM_FAVORITES');
    expect(heart.changed()).toEqual(['DELETE /one/series/s1', 'DELETE /one/series/s1']);
  },
);

test('a film that runs on television shows whether it is a favourite itself', async () => {
  const heart = await showHeart({ id: 'airing', type: 'program' }, { body: { airingIds: ['airing'] } }, []);
  expect(heart.isFavorite()).toBe(true);
});

test('a list that was requested before the press doesn’t undo the change', async () => {
  const list = delayedResponse();
  const heart = await showHeart(episode, list.response, [200]);
  await heart.press();
  await act(async () => list.arrive({ body: { seriesIds: [] } }));
  expect(heart.isFavorite()).toBe(true);
});

test('an episode without a series can’t become a favourite, and the user gets a message', async () => {
  const heart = await showHeart({ ...episode, series_id: undefined }, { body: {} }, []);
  await heart.press();
  expect(heart.said()).toBe('NOTIFICATION_ADD_ASSET_TO_FAVORITES_ERROR_BODY');
  expect(heart.changed()).toEqual([]);
});
