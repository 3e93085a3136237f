import { NavigationContext } from '@react-navigation/native';
import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { savePendingPayment } from 'src/components/payments/pendingPayments';
import { closePendingPayments } from 'src/components/payments/testing/closePendingPayments';
import { DEFAULT_PAGE_STYLING } from 'src/config/pageStyling';
import { appState } from 'src/platform/appState';
import { getPurchasedContent, getPurchasedContentsSuccess } from 'src/store/stripe/actions';
import { delayedResponse, type FakeResponse, startStore } from 'src/store/testing/startStore';
import { selectViewer } from 'src/store/user/selectors';
import { usePurchaseOfItem } from './usePurchaseOfItem';
import { useTvodOffersDataManager } from './useTvodOffersDataManager';

const routes = { Vod: { purchase_offers: '/offers' }, User: { user_entitlements: '/entitlements' } };
const film = { id: 'film', vod_type: 'TVOD' };
const offers = [{ offerId: 'rent', price: 4900 }];
const navigation = { isFocused: () => true, addListener: () => () => {} };
const ownsNothing: FakeResponse = { body: { activeTvods: [] } };

async function open(entitlements: FakeResponse | Promise<FakeResponse>, owned: string[]) {
  let currentResponse = entitlements;
  let currentOffers: FakeResponse | Promise<FakeResponse> = { body: { offers } };
  const subscribe = jest.spyOn(appState, 'subscribe');
  const { store, dispatch } = startStore(routes, {
    '/offers': () => currentOffers,
    '/entitlements': () => currentResponse,
  });
  dispatch(getPurchasedContentsSuccess({ activeTvods: owned.map((assetId) => ({ assetId })) }));
  const wrapper = ({ children }: { children: ReactNode }) => (
    <Provider store={store as never}>
      <NavigationContext value={navigation as never}>{children}</NavigationContext>
    </Provider>
  );
  const page = { item: film, isTemporary: false, pageStyle: DEFAULT_PAGE_STYLING };
  const { result } = renderHook(() => usePurchaseOfItem(page), { wrapper });
  await act(async () => {});
  return {
    purchase: () => result.current,
    dispatch,
    viewer: selectViewer(store.getState()),
    async comeBackTo(newOffers: typeof currentOffers) {
      currentOffers = newOffers;
      await act(async () => subscribe.mock.calls.forEach(([listener]) => void listener('active')));
    },
    respondWith(response: FakeResponse | Promise<FakeResponse>) {
      currentResponse = response;
    },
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

test('while the purchases load again, the offers stay', async () => {
  const { purchase, dispatch, respondWith } = await open(ownsNothing, []);
  const { response, arrive } = delayedResponse();
  respondWith(response);
  await act(async () => dispatch(getPurchasedContent()));
  expect(purchase()).toMatchObject({ isOffersFetching: false, offers });
  await act(async () => arrive(ownsNothing));
});

test('on return to the client, an open page gets today’s prices, and shows the old ones until then', async () => {
  const { purchase, comeBackTo } = await open(ownsNothing, []);
  const nowMs = Date.now();
  const comeBackAfter = (days: number, response: FakeResponse | Promise<FakeResponse>) => {
    jest.spyOn(Date, 'now').mockReturnValue(nowMs + days * 24 * 3_600_000);
    return comeBackTo(response);
  };
  await comeBackAfter(1, { status: 503 });
  expect(purchase()).toMatchObject({ isOffersFetching: false, offers });
  const { response, arrive } = delayedResponse();
  await comeBackAfter(2, response);
  expect(purchase()).toMatchObject({ isOffersFetching: false, offers });
  const newOffers = [{ offerId: 'rent', price: 5900 }];
  await act(async () => arrive({ body: { offers: newOffers } }));
  expect(purchase().offers).toEqual(newOffers);
});

test('while a payment for the item is pending, the page offers nothing that the user could pay for twice', async () => {
  const { purchase, viewer } = await open(ownsNothing, []);
  const payment = { viewer, assetId: 'film', isRent: true, sentMs: Date.now(), attributes: {} };
  await act(() => savePendingPayment({ ...payment, assetId: 'other' }));
  expect(purchase()).toMatchObject({ isPaymentPending: false, offers });
  await act(() => savePendingPayment(payment));
  expect(purchase()).toMatchObject({ isPaymentPending: true, offers: [], isOffersFetching: false });
});

afterEach(async () => {
  jest.restoreAllMocks();
  await closePendingPayments();
});
