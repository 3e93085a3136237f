import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { DEFAULT_PAGE_STYLING } from 'src/config/pageStyling';
import { getPurchasedContentsSuccess } from 'src/store/stripe/actions';
import { delayedResponse, type FakeResponse, startStore } from 'src/store/testing/startStore';
import { usePurchaseOfItem } from './usePurchaseOfItem';
import { useTvodOffersDataManager } from './useTvodOffersDataManager';

const routes = { Vod: { purchase_offers: '/offers' }, User: { user_entitlements: '/entitlements' } };
const film = { id: 'film', vod_type: 'TVOD' };
const offers = [{ offerId: 'rent', price: 4900 }];
const ownsNothing: FakeResponse = { body: { activeTvods: [] } };

async function open(entitlements: FakeResponse | Promise<FakeResponse>, owned: string[]) {
  let currentResponse = entitlements;
  const { store, dispatch } = startStore(routes, {
    '/offers': () => ({ body: { offers } }),
    '/entitlements': () => currentResponse,
  });
  dispatch(getPurchasedContentsSuccess({ activeTvods: owned.map((assetId) => ({ assetId })) }));
  const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store as never}>{children}</Provider>;
  const page = { item: film, isTemporary: false, pageStyle: DEFAULT_PAGE_STYLING };
  const { result } = renderHook(() => usePurchaseOfItem(page), { wrapper });
  await act(async () => {});
  return {
    purchase: () => result.current,
    async refetch(response: FakeResponse) {
      currentResponse = response;
      await act(async () => result.current.refetch());
    },
  };
}

test.each<[string, string[], boolean]>([
  ['has no offers if an older list does not contain it', [], false],
  ['can be watched if an older list contains it', ['film'], true],
])('while the purchases can’t be loaded, a rental %s', async (_fact, owned, isOwned) => {
  const { purchase } = await open({ status: 503 }, owned);
  expect(purchase()).toMatchObject({ isOwned, isOffersFetching: false, offers: undefined });
});

test('a rental gets offers only when the back end has confirmed that it is not paid for', async () => {
  const { response, arrive } = delayedResponse();
  const { purchase } = await open(response, []);
  expect(purchase()).toMatchObject({ isOffersFetching: true, offers: undefined });
  await act(async () => arrive(ownsNothing));
  expect(purchase()).toMatchObject({ isOwned: false, isOffersFetching: false, offers });
});

test('offers that arrive after the user has opened another film are ignored', async () => {
  const late = delayedResponse();
  const { store } = startStore(
    { Vod: { purchase_offers: '/offers/:id' } },
    {
      '/offers/film': () => late.response,
      '/offers/other': () => ({ body: { offers: [{ offerId: 'other', price: 1900 }] } }),
    },
  );
  const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store as never}>{children}</Provider>;
  const { result } = renderHook(useTvodOffersDataManager, { wrapper });
  await act(async () => {
    void result.current.getOffers(film);
    await result.current.getOffers({ ...film, id: 'other' });
    late.arrive({ body: { offers } });
  });
  expect(result.current.data).toMatchObject([{ offerId: 'other' }]);
});

test('a retry loads the offers', async () => {
  const { purchase, refetch } = await open({ status: 503 }, []);
  await refetch(ownsNothing);
  expect(purchase().offers).toEqual(offers);
});
