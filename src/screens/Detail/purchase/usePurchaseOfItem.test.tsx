import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { DEFAULT_PAGE_STYLING } from 'src/config/pageStyling';
import { getPurchasedContentsSuccess } from 'src/store/stripe/actions';
import { type Reply, startStore } from 'src/store/testing/startStore';
import { usePurchaseOfItem } from './usePurchaseOfItem';

const routes = { Vod: { purchase_offers: '/offers' }, User: { user_entitlements: '/entitlements' } };
const film = { id: 'film', vod_type: 'TVOD' };
const offers = [{ offerId: 'rent', price: 4900 }];
const ownsNothing: Reply = { body: { activeTvods: [] } };

async function open(entitlements: Reply | Promise<Reply>, owned: string[]) {
  let answer = entitlements;
  const { store, dispatch } = startStore(routes, {
    '/offers': () => ({ body: { offers } }),
    '/entitlements': () => answer,
  });
  dispatch(getPurchasedContentsSuccess({ activeTvods: owned.map((assetId) => ({ assetId })) }));
  const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store as never}>{children}</Provider>;
  const page = { item: film, isPassing: false, pageStyle: DEFAULT_PAGE_STYLING };
  const { result } = renderHook(() => usePurchaseOfItem(page), { wrapper });
  await act(async () => {});
  return {
    purchase: () => result.current,
    async askAgain(reply: Reply) {
      answer = reply;
      await act(async () => result.current.askAgain());
    },
  };
}

test.each([
  ['is for sale once the back end says that it is not paid for', ownsNothing, [], [false, false, offers]],
  ['waits for that answer', new Promise<Reply>(() => {}), [], [false, true, undefined]],
  ['is not for sale by an older list', { status: 503 }, [], [false, false, undefined]],
  ['is the user’s by an older list', { status: 503 }, ['film'], [true, false, undefined]],
])('a rental %s', async (_fact, entitlements, owned, [isOwned, isOffersFetching, shownOffers]) => {
  const { purchase } = await open(entitlements, owned);
  expect(purchase()).toMatchObject({ isOwned, isOffersFetching });
  expect(purchase().offers).toEqual(shownOffers);
});

test('a retry brings the offers', async () => {
  const { purchase, askAgain } = await open({ status: 503 }, []);
  await askAgain(ownsNothing);
  expect(purchase().offers).toEqual(offers);
});
