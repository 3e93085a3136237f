import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { ActionBannerContext } from 'src/components/banner/useActionBanner';
import { appState } from 'src/platform/appState';
import { keyValueStorage } from 'src/platform/keyValueStorage';
import { type FakeResponse, startStore } from 'src/store/testing/startStore';
import { loginSuccess } from 'src/store/user/actions';
import { selectViewer } from 'src/store/user/selectors';
import { savePendingPayment } from './pendingPayments';
import { closePendingPayments } from './testing/closePendingPayments';
import { usePaymentChecks } from './usePaymentChecks';

const PAID = 'NOTIFICATION_PURCHASED_SUCCESFUL';
const FAILED = 'NOTIFICATION_PURCHASED_FAILED';
const MINUTE = 60_000;
const EVENING = Date.parse('2026-03-10T20:00:00Z');
const nothing: FakeResponse = { body: { activeTvods: [] } };
const film: FakeResponse = { body: { activeTvods: [{ assetId: 'film' }] } };

beforeEach(async () => {
  jest.useFakeTimers({ now: EVENING });
  await keyValueStorage.removeItem('lastReply:purchases');
});
afterEach(async () => {
  await closePendingPayments();
  jest.useRealTimers();
  jest.restoreAllMocks();
});

const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

/** Starts the client while a payment is pending. */
async function start({ isRestart = false } = {}) {
  let listed = nothing;
  const subscribe = jest.spyOn(appState, 'subscribe');
  const { store, dispatch, requestsTo } = startStore({ User: { user_entitlements: '/entitlements' } } as never, {
    '/entitlements': () => listed,
  });
  const signIn = (userId: string) =>
    act(async () => dispatch(loginSuccess({ accessToken: userId, refreshToken: userId, userId })));
  await signIn('anna');
  const payment = {
    viewer: selectViewer(store.getState()),
    assetId: 'film',
    isRent: true,
    sentMs: Date.now(),
    attributes: {},
  };
  if (isRestart) await keyValueStorage.setItem('pendingPayments', JSON.stringify([{ ...payment, isAwaited: true }]));
  else await savePendingPayment(payment);

  const showBanner = jest.fn();
  const wrapper = ({ children }: { children: ReactNode }) => (
    <Provider store={store as never}>
      <ActionBannerContext value={{ showBanner, hideBanner() {} }}>{children}</ActionBannerContext>
    </Provider>
  );
  renderHook(usePaymentChecks, { wrapper });
  await pass(0);
  return {
    signIn,
    requests: () => requestsTo('/entitlements').length,
    said: () => showBanner.mock.calls.map(([{ message }]) => message),
    list: (response: FakeResponse) => {
      listed = response;
    },
    comeBack: () => act(async () => subscribe.mock.calls.forEach(([listener]) => void listener('active'))),
  };
}

test.each([false, true])(
  'a payment that the back end finishes later is reported once (restart: %s)',
  async (isRestart) => {
    const client = await start({ isRestart });
    await pass(2 * MINUTE);
    expect(client.said()).toEqual([]);
    client.list(film);
    await pass(MINUTE);
    expect(client.said()).toEqual([PAID]);
    const requests = client.requests();
    await pass(10 * MINUTE);
    expect(client.said()).toEqual([PAID]);
    expect(client.requests()).toBe(requests);
  },
);

test('a payment has failed when the back end still does not list it after five minutes', async () => {
  const client = await start();
  client.list({ status: 503 });
  await pass(20 * MINUTE);
  expect(client.said()).toEqual([]);
  client.list(nothing);
  await pass(MINUTE);
  expect(client.said()).toEqual([FAILED]);
});

test('on return to a phone that was locked during the payment, the outcome is known at once', async () => {
  const client = await start();
  client.list(film);
  await client.comeBack();
  expect(client.said()).toEqual([PAID]);
});

test('only the user who has paid hears of the outcome, after the next sign-in', async () => {
  const client = await start();
  await client.signIn('ben');
  client.list(film);
  await pass(10 * MINUTE);
  expect(client.said()).toEqual([]);
  await client.signIn('anna');
  await pass(0);
  expect(client.said()).toEqual([PAID]);
});
