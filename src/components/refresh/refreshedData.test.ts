import { selectChannelIds, selectPurchasedContent } from 'src/store/stripe/selectors';
import { delayedResponse, type FakeResponse, startStore } from 'src/store/testing/startStore';
import { getPartnerStatus, loginAsGuestSuccess, logoutSuccess, setEntitlementTag } from 'src/store/user/actions';
import { selectProviderPartners, selectUserGetConsents } from 'src/store/user/selectors';
import { refreshOutdatedData } from './refreshedData';

const MINUTE = 60_000;
const PERSONAL = ['/bookmarks', '/consents', '/entitlements', '/partners', '/profiles'];
const ALL = ['/bookmarks', '/channels', ...PERSONAL.slice(1)];

const routes = {
  Tv: { tv_channel_index: '/channels' },
  Vod: { bookmark: '/bookmarks' },
  Monitoring: { user_consents: '/consents' },
  User: { user_profiles: '/profiles', user_entitlements: '/entitlements', partner_status: '/partners' },
};
const partners = [{ partnerId: 'p1', status: 'ACTIVATED' }];
const bodies: Record<string, unknown> = {
  '/profiles': { profiles: [], initialized: true },
  '/bookmarks': { items: [] },
  '/entitlements': { activeTvods: [] },
  '/partners': partners,
  '/consents': { consents: [{ id: 'news', value: 'yes' }] },
  '/channels': { channels: [{ id: 'nrk' }], totalCount: 1 },
};

function start(respond = (path: string): FakeResponse | Promise<FakeResponse> => ({ body: bodies[path] })) {
  const client = startStore(routes, Object.fromEntries(Object.keys(bodies).map((path) => [path, () => respond(path)])));
  /** Lets some time pass, refreshes, and returns the paths that were requested. */
  const comeBackAfter = async (ms: number) => {
    await jest.advanceTimersByTimeAsync(ms);
    client.sent.length = 0;
    void refreshOutdatedData();
    await jest.advanceTimersByTimeAsync(0);
    return client.sent.map(({ path }) => path).sort();
  };
  return { ...client, comeBackAfter };
}

let day = 0;
beforeEach(() => jest.useFakeTimers({ now: new Date(2026, 2, ++day, 20) }));
afterEach(() => jest.useRealTimers());

test('a return loads what is the viewer’s own after a minute, and the channels after an hour', async () => {
  const { comeBackAfter, dispatch } = start();
  expect(await comeBackAfter(0)).toEqual(ALL);
  expect(await comeBackAfter(MINUTE / 2)).toEqual([]);
  expect(await comeBackAfter(MINUTE)).toEqual(PERSONAL);
  // Some users have no entitlement tag.
  dispatch(setEntitlementTag(''));
  expect(await comeBackAfter(60 * MINUTE)).toEqual(ALL);

  // The tag of a guest is still there after a restart, although nobody uses the client yet.
  dispatch(logoutSuccess(), setEntitlementTag('guest'));
  expect(await comeBackAfter(60 * MINUTE)).toEqual([]);
  // The back end has no consents of guests. Its refusal would end all reports about them.
  dispatch(loginAsGuestSuccess(true));
  expect(await comeBackAfter(60 * MINUTE)).not.toContain('/consents');
});

test('a return doesn’t load what a page has just loaded', async () => {
  const { comeBackAfter, dispatch } = start();
  await comeBackAfter(0);
  await jest.advanceTimersByTimeAsync(2 * MINUTE);
  dispatch(getPartnerStatus());
  expect(await comeBackAfter(1000)).not.toContain('/partners');
});

test('the profiles are requested first, so that only this request needs a new token', async () => {
  const { response, arrive } = delayedResponse();
  const { comeBackAfter, sent } = start((path) => (path === '/profiles' ? response : { body: bodies[path] }));
  expect(await comeBackAfter(0)).toEqual(['/profiles']);
  arrive({ body: bodies['/profiles'] });
  await jest.advanceTimersByTimeAsync(0);
  expect(sent).toHaveLength(ALL.length);
});

test('nothing else is requested if the viewer signs out while the profiles load', async () => {
  const { response, arrive } = delayedResponse();
  const { comeBackAfter, dispatch, sent } = start(() => response);
  await comeBackAfter(0);
  dispatch(logoutSuccess());
  arrive({ body: bodies['/profiles'] });
  await jest.advanceTimersByTimeAsync(0);
  expect(sent.map(({ path }) => path)).toEqual(['/profiles']);
});

test('an outage at a return changes nothing, and a minute later everything is requested again', async () => {
  let isUp = true;
  const { comeBackAfter, state, sent } = start((path) => (isUp ? { body: bodies[path] } : { status: 503 }));
  const known = () => {
    const { profiles, bookmarks } = state();
    return [
      selectProviderPartners(state()),
      selectPurchasedContent(state()),
      selectChannelIds(state()),
      selectUserGetConsents(state()),
      profiles,
      bookmarks,
    ];
  };
  await comeBackAfter(0);
  const before = known();
  expect(before.slice(0, 3)).toEqual([partners, [], ['nrk']]);
  isUp = false;
  expect(await comeBackAfter(61 * MINUTE)).toEqual(ALL);
  expect(known()).toEqual(before);
  sent.length = 0;
  await jest.advanceTimersByTimeAsync(MINUTE);
  expect(sent.map(({ path }) => path).sort()).toEqual(ALL);
});
