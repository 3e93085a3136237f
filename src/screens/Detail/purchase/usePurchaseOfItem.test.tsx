import { NavigationContext } from '@react-navigation/native';
import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { savePendingPayment } from 'src/components/payments/pendingPayments';
import { closePendingPayments } from 'src/components/payments/testing/closePendingPayments';
import { DEFAULT_PAGE_STYLING } from 'src/config/pageStyling';
import { appState } from 'src/platform/appState';
import { nativeDevice } from 'src/platform/testing/nativeDevice';
import type { ContentMetadata } from 'src/services/content/types';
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
const page = { item: film, pageStyle: DEFAULT_PAGE_STYLING };
const MINUTE = 60_000;

const wrapperOf =
  (store: unknown) =>
  ({ children }: { children: ReactNode }) => (
    <Provider store={store as never}>
      <NavigationContext value={navigation as never}>{children}</NavigationContext>
    </Provider>
  );

async function open(entitlements: FakeResponse | Promise<FakeResponse>, owned: string[]) {
  let currentResponse = entitlements;
  let currentOffers: FakeResponse | Promise<FakeResponse> = { body: { offers } };
  const subscribe = jest.spyOn(appState, 'subscribe');
  const { store, dispatch } = startStore(routes, {
    '/offers': () => currentOffers,
    '/entitlements': () => currentResponse,
  });
  dispatch(getPurchasedContentsSuccess({ activeTvods: owned.map((assetId) => ({ assetId })) }));
  const { result } = renderHook(() => usePurchaseOfItem(page), { wrapper: wrapperOf(store) });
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

test('if today’s prices can’t be loaded, they are requested again a minute later, unless the page has been left', async () => {
  jest.useFakeTimers();
  nativeDevice.emitAppState('active');
  let price: number | undefined = 4900;
  const { store, requestsTo } = startStore(
    { Vod: { purchase_offers: '/offers/:id' }, User: { user_entitlements: '/entitlements' } },
    {
      '/entitlements': () => ownsNothing,
      ...Object.fromEntries(
        ['first', 'second', 'left', 'replaced', 'next'].map((id) => [
          `/offers/${id}`,
          () => (price ? { body: { offers: [{ offerId: id, price }] } } : { status: 503 }),
        ]),
      ),
    },
  );
  const openPage = (id: string) =>
    renderHook((item: ContentMetadata) => usePurchaseOfItem({ ...page, item }), {
      initialProps: { ...film, id },
      wrapper: wrapperOf(store),
    });
  const wait = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
  const [first, second, left, replaced] = ['first', 'second', 'left', 'replaced'].map(openPage);
  await wait(2 * MINUTE);
  price = undefined;
  await act(async () => nativeDevice.emitAppState('active'));
  const requests = () => ['first', 'second', 'left', 'replaced'].map((id) => requestsTo(`/offers/${id}`).length);
  expect(requests()).toEqual([2, 2, 2, 2]);
  // Both the page and the retry notice the next return, but only one of them may send the request.
  await act(async () => nativeDevice.emitAppState('active'));
  expect(requests()).toEqual([3, 3, 3, 3]);

  price = 5900;
  left?.unmount();
  replaced?.rerender({ ...film, id: 'next' });
  await wait(MINUTE);
  expect(requests()).toEqual([4, 4, 3, 3]);
  expect([first, second].map((opened) => opened?.result.current.offers?.[0]?.price)).toEqual([5900, 5900]);
  await wait(5 * MINUTE);
  expect([...requests(), requestsTo('/offers/next').length]).toEqual([4, 4, 3, 3, 1]);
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
  jest.useRealTimers();
  jest.restoreAllMocks();
  await closePendingPayments();
});
