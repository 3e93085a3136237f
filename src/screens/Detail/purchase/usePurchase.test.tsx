import { act, render, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { ActionBannerContext } from 'src/components/banner/useActionBanner';
import { closePendingPayments } from 'src/components/payments/testing/closePendingPayments';
import { DEFAULT_PAGE_STYLING } from 'src/config/pageStyling';
import { keyValueStorage } from 'src/platform/keyValueStorage';
import type { WebPageViewProps } from 'src/platform/webView';
import { getTavorinOffers } from 'src/services/data-manager/purchases';
import { selectPurchasedContent } from 'src/store/stripe/selectors';
import { delayedResponse, type FakeResponse, startStore } from 'src/store/testing/startStore';
import { loginSuccess, logoutSuccess } from 'src/store/user/actions';
import { PurchaseModal } from './PurchaseModal';
import { useOwnership } from './useOwnership';
import { usePurchase } from './usePurchase';

jest.mock('src/platform/random', () => ({ randomUuid: () => 'secret' }));

let mockPage: Required<WebPageViewProps>;
jest.mock('src/platform/webView', () => ({
  WebPageView: (props: Required<WebPageViewProps>) => {
    mockPage = props;
    return null;
  },
}));

const PAID = 'NOTIFICATION_PURCHASED_SUCCESFUL';
const FAILED = 'NOTIFICATION_PURCHASED_FAILED';
const PENDING = 'NOTIFICATION_PURCHASE_PENDING';

beforeEach(() => keyValueStorage.removeItem('lastReply:purchases'));
afterEach(closePendingPayments);

const routes = {
  Vod: { purchase_verification: '/confirm', purchase_asset: '/pay' },
  User: { user_entitlements: '/entitlements' },
};
const owning = (assetId: string, expires?: string): FakeResponse => ({ body: { activeTvods: [{ assetId, expires }] } });
const offered = {
  item: { id: 'film', title: 'Film' },
  offer: { offerId: 'offer', type: 'RENTAL', price: 4900 },
  isRent: true,
};

const toOwn = { ...offered, isRent: false };
const rentedAndOwned: FakeResponse = { body: { activeTvods: [{ assetId: 'film' }, { assetId: 'film', est: true }] } };

interface BackEnd {
  offer?: typeof offered;
  table?: object;
  /** The purchases that the back end lists before it receives the payment, and after. */
  listedBefore?: FakeResponse;
  entitlements?: FakeResponse | Promise<FakeResponse>;
}

async function buy(
  payment: FakeResponse | Error | Promise<FakeResponse>,
  { table = routes, listedBefore = owning('other'), entitlements = listedBefore, offer = offered }: BackEnd = {},
) {
  const { store, dispatch, requestsTo } = startStore(table as never, {
    '/pay': () => (payment instanceof Error ? Promise.reject(payment) : payment),
    '/entitlements': () => (requestsTo('/pay').length > 0 ? entitlements : listedBefore),
  });
  const showBanner = jest.fn();
  const wrapper = ({ children }: { children: ReactNode }) => (
    <Provider store={store as never}>
      <ActionBannerContext value={{ showBanner, hideBanner() {} }}>{children}</ActionBannerContext>
    </Provider>
  );
  const { result } = renderHook(() => usePurchase({ pageStyle: DEFAULT_PAGE_STYLING }), { wrapper });
  await act(async () => result.current.start(offer));
  const state = result.current.modal.url && new URL(result.current.modal.url).searchParams.get('state');
  const visit = (url: string, isLoading = false) => act(() => result.current.modal.onUrlChange(url, isLoading));
  return {
    wrapper,
    dispatch,
    visit,
    confirmationUrl: `https://sso/done?code=c&state=${state}`,
    owned: () => selectPurchasedContent(store.getState())?.map(({ assetId }) => assetId),
    payments: () => requestsTo('/pay').map(({ body }) => body),
    said: () => showBanner.mock.lastCall?.[0].message,
    page: () => result.current,
  };
}

test('the client pays only once, when the confirmation with the secret of this purchase has loaded', async () => {
  const purchase = await buy({ status: 204 });
  await purchase.visit('https://sso/done?code=c&state=other');
  await purchase.visit(purchase.confirmationUrl, true);
  expect(purchase.payments()).toEqual([]);
  const { onUrlChange } = purchase.page().modal;
  await act(async () => {
    await Promise.all([onUrlChange(purchase.confirmationUrl, false), onUrlChange(purchase.confirmationUrl, false)]);
  });
  expect(purchase.payments()).toEqual([{ assetId: 'film', offerId: 'offer' }]);
  expect(purchase.said()).toBe(PAID);
  expect(purchase.page().modal).toMatchObject({ url: undefined, isPaying: false });
  // The back end's list doesn't contain the film yet.
  expect(purchase.owned()).toEqual(['other', 'film']);
});

test.each([200, 400, 500])('a response with status %s buys nothing', async (status) => {
  const purchase = await buy({ status, body: {} });
  await purchase.visit(purchase.confirmationUrl);
  expect(purchase.said()).toBe(FAILED);
  expect(purchase.owned() ?? []).not.toContain('film');
});

test.each([
  ['a refusal, and the film is listed', offered, { status: 400, body: {} }, owning('film'), PAID],
  ['a bad gateway, and the film is listed', offered, { status: 502 }, owning('film'), PAID],
  ['no response, and the film is listed', offered, new TypeError('cut off'), owning('film'), PAID],
  [
    'a gateway’s timeout, and only an old rental is listed',
    offered,
    { status: 504 },
    owning('film', '2020-01-01'),
    PENDING,
  ],
  ['an overloaded gateway, and the film is not listed yet', offered, { status: 503 }, owning('other'), PENDING],
  [
    '“OK” without the expected status, and the film is not listed yet',
    offered,
    { body: 'OK' },
    owning('other'),
    PENDING,
  ],
  ['a gateway’s timeout, and the list fails, too', offered, { status: 504 }, { status: 504 }, PENDING],
  ['a gateway’s timeout, and the film to own is only rented', toOwn, { status: 504 }, owning('film'), PENDING],
  ['a gateway’s timeout, and the rented film is owned, too', toOwn, { status: 504 }, rentedAndOwned, PAID],
])('the list of purchases decides after %s', async (_case, offer, payment, listed, message) => {
  const list = delayedResponse();
  const purchase = await buy(payment, { entitlements: list.response, offer });
  await act(async () => void purchase.page().modal.onUrlChange(purchase.confirmationUrl, false));
  expect([purchase.said(), purchase.page().modal.isPaying]).toEqual([undefined, false]);
  await act(async () => list.arrive(listed));
  expect(purchase.said()).toBe(message);
});

test.each([
  ['a film that was rented on another device since the page was opened', offered, owning('film'), 0],
  ['a film whose rental has ended', offered, owning('film', '2020-01-01'), 1],
  ['a rented film that the user wants to own', toOwn, owning('film'), 1],
])('%s is paid for only if the user does not have it yet', async (_case, offer, listedBefore, payments) => {
  const purchase = await buy({ status: 204 }, { offer, listedBefore });
  await purchase.visit(purchase.confirmationUrl);
  expect(purchase.payments()).toHaveLength(payments);
  expect(purchase.said()).toBe(PAID);
});

test('nothing is paid while the purchases can’t be loaded, because the user may have paid on another device', async () => {
  const purchase = await buy({ status: 204 }, { listedBefore: { status: 503 } });
  await purchase.visit(purchase.confirmationUrl);
  expect(purchase.payments()).toEqual([]);
  expect(purchase.said()).toBe(FAILED);
});

test('after a sign-out during the payment, the next user neither owns the film nor hears of it', async () => {
  const { response, arrive } = delayedResponse();
  const purchase = await buy(response);
  await act(async () => void purchase.page().modal.onUrlChange(purchase.confirmationUrl, false));
  expect(purchase.payments()).toHaveLength(1);
  await act(async () =>
    purchase.dispatch(logoutSuccess(), loginSuccess({ accessToken: 'next', refreshToken: 'next', userId: 'next' })),
  );
  await act(async () => arrive({ status: 204 }));
  expect(purchase.owned() ?? []).not.toContain('film');
  expect(purchase.said()).toBeUndefined();
});

test.each<[string, ((confirmationUrl: string) => void)[], string | undefined]>([
  ['a page that responds with an error ends the purchase', [() => mockPage.onHttpError(404, mockPage.url)], FAILED],
  ['a page that can’t be reached ends the purchase', [() => mockPage.onError(-1)], FAILED],
  [
    'a page that fails later ends the purchase',
    [() => mockPage.onLoadEnd(), () => mockPage.onHttpError(500, mockPage.url)],
    FAILED,
  ],
  [
    'a page that refuses a wrong entry stays open',
    [() => mockPage.onLoadEnd(), () => mockPage.onHttpError(403, mockPage.url)],
    undefined,
  ],
  [
    'the confirmation counts even if there is no page at its address',
    [
      (confirmationUrl) => mockPage.onHttpError(404, confirmationUrl),
      (confirmationUrl) => mockPage.onNavigationChange(confirmationUrl, false),
    ],
    PAID,
  ],
])('%s', async (_fact, events, message) => {
  const purchase = await buy({ status: 204 });
  render(<PurchaseModal {...purchase.page().modal} />, { wrapper: purchase.wrapper });
  for (const event of events) await act(async () => event(purchase.confirmationUrl));
  expect(purchase.said()).toBe(message);
  expect(!purchase.page().modal.url).toBe(!!message);
});

test('without a page where the user can agree, the purchase fails', async () => {
  const purchase = await buy({}, { table: {} });
  expect(purchase.said()).toBe(FAILED);
  expect(purchase.page().modal.url).toBeUndefined();
});

test('offers without an id or a price are ignored', async () => {
  const offers = [null, { offerId: 'free' }, { price: 100 }, { offerId: 'good', price: '4900' }];
  startStore({ Vod: { purchase_offers: '/offers' } } as never, { '/offers': () => ({ body: { offers } }) });
  const dataSource = { Service: 'Vod', request: { method: 'purchase_offers' } };
  expect(await getTavorinOffers({ dataSource })).toEqual([{ offerId: 'good', price: 4900 }]);
});

test('the purchases load again for each item that the page shows', async () => {
  const { store, requestsTo } = startStore({ User: { user_entitlements: '/entitlements' } } as never, {
    '/entitlements': () => ({ body: { purchases: [] } }),
  });
  const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store as never}>{children}</Provider>;
  const { rerender } = renderHook(useOwnership, { wrapper, initialProps: { id: 'episode 1' } });
  await act(async () => {});
  expect(requestsTo('/entitlements')).toHaveLength(1);
  await act(async () => rerender({ id: 'episode 2' }));
  expect(requestsTo('/entitlements')).toHaveLength(2);
});
