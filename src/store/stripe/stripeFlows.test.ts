import { overrideOs } from 'src/platform/os';
import type { ActiveTvod } from 'src/services/data-manager/purchases';
import { cacheResponse, clearResponseCache } from 'src/services/responseCache/responseCache';
import { RequestStatus } from '../core/types';
import { showPlayer } from '../player/actions';
import { delayedResponse, type FakeResponse, type SentRequest, startStore } from '../testing/startStore';
import { loginAsGuestSuccess, loginSuccess, logoutSuccess, setEntitlementTag } from '../user/actions';
import * as actions from './actions';
import * as selectors from './selectors';

const routes = {
  Tv: { tv_channel_index: '/channels', epg_list: '/epg' },
  Vod: { content_providers_index: '/providers', purchased_vod_view: '/view' },
  User: { user_entitlements: '/entitlements' },
};
const channelSource = { Service: 'Tv', request: { method: 'tv_channel_index' }, params: { filter: ['mine[1]'] } };
const aChannelList = (...ids: string[]): FakeResponse => ({
  body: {
    channels: ids.map((id) => ({ id, name: id, logoUrl: `http://logo/${id}?http://x` })),
    totalCount: ids.length,
  },
});

const settle = () => jest.advanceTimersByTimeAsync(0);
beforeEach(() => {
  jest.useFakeTimers({ now: new Date(2026, 2, 10, 20, 15) });
});
afterEach(() => {
  overrideOs(undefined);
  jest.useRealTimers();
});

describe('the channel list', () => {
  test('is loaded for the user’s country and language, followed by the current programmes', async () => {
    const { dispatch, state, requestsTo } = startStore(routes, {
      '/channels': () => aChannelList('nrk', 'tv2'),
      '/epg': () => ({ body: { items: [{ airingId: 'news', channelId: 'nrk', itemType: 'EPG' }], resultCount: 1 } }),
    });
    const onSuccess = jest.fn();
    dispatch(actions.getChannelsStripe(channelSource, { onSuccess }));
    expect(selectors.selectChannelStripeRequestSuccess(state())).toEqual({ finished: false, error: null });
    await settle();
    const [request] = requestsTo('/channels');
    expect(request?.query).toMatchObject({ country: 'no', entitlementTag: 'tag', limit: '1000', offset: '0' });
    expect(request?.query).not.toHaveProperty('mine');
    expect(selectors.selectChannelIds(state())).toEqual(['nrk', 'tv2']);
    expect(selectors.selectChannelLogoById('nrk')(state())).toBe('https://logo/nrk?http://x');
    expect(selectors.selectChannelById('')(state())).toBeUndefined();
    await jest.advanceTimersByTimeAsync(3000);
    expect(requestsTo('/epg')).toMatchObject([{ query: { channelIds: 'nrk,tv2' } }]);
    expect(state().programs.programsRectangles).toHaveLength(1);
    expect(selectors.selectChannelStripeRequestSuccess(state()).finished).toBe(true);
    expect(onSuccess).toHaveBeenCalledTimes(1);
  });

  test('is not followed by a request for programmes after a sign-out', async () => {
    const { dispatch, requestsTo } = startStore(routes, { '/channels': () => aChannelList('nrk') });
    dispatch(actions.getChannelsStripe(channelSource));
    await settle();
    dispatch(logoutSuccess());
    await jest.advanceTimersByTimeAsync(3000);
    expect(requestsTo('/epg')).toEqual([]);
  });

  test('is loaded a second time on iOS, with the streams for casting', async () => {
    overrideOs('ios');
    const { dispatch, state, requestsTo } = startStore(routes, {
      '/channels': ({ query }: SentRequest) => aChannelList(query.streamType ?? ''),
    });
    dispatch(actions.getChannelsStripe(channelSource));
    await settle();
    expect(requestsTo('/channels')).toHaveLength(2);
    expect(selectors.selectChannelById('DASH', true)(state())).toMatchObject({ id: 'DASH' });
  });

  test('stays when a load fails, and is emptied by a logout', async () => {
    const responses = [aChannelList('nrk'), { status: 503 }];
    const { dispatch, state } = startStore(routes, { '/channels': () => responses.shift() ?? {} });
    const initial = state().stripe;
    const onFailure = jest.fn();
    dispatch(actions.getChannelsStripe(channelSource));
    await settle();
    await clearResponseCache();
    dispatch(actions.getChannelsStripe(channelSource, { onFailure }));
    await settle();
    expect(onFailure).toHaveBeenCalledTimes(1);
    expect(selectors.selectChannelIds(state())).toEqual(['nrk']);
    expect(selectors.selectChannelStripeRequest(state())).toMatchObject({
      status: RequestStatus.FAILURE,
      error: { response: { status: 503 } },
    });
    dispatch(logoutSuccess());
    expect(state().stripe).toEqual(initial);
  });

  test('is the last known one while the service fails, and is updated within a minute after the outage', async () => {
    const outage = { status: 503 };
    const responses = [aChannelList('nrk'), outage, outage, outage, aChannelList('nrk', 'tv2')];
    const { dispatch, state, requestsTo } = startStore(routes, { '/channels': () => responses.shift() ?? {} });
    dispatch(actions.getChannelsStripe(channelSource));
    // The list is stored on the device a moment after it has loaded.
    await jest.advanceTimersByTimeAsync(3000);
    const inUse = selectors.selectChannels(state());
    const [onSuccess, onFailure] = [jest.fn(), jest.fn()];
    dispatch(actions.getChannelsStripe(channelSource, { onSuccess, onFailure }));
    await settle();
    expect([onSuccess.mock.calls.length, onFailure.mock.calls.length]).toEqual([1, 0]);
    expect(selectors.selectChannelIds(state())).toEqual(['nrk']);
    await jest.advanceTimersByTimeAsync(60_000);
    expect(selectors.selectChannels(state())).toBe(inUse);
    expect(requestsTo('/channels')).toHaveLength(3);

    dispatch(showPlayer({ videoItem: { id: 'nrk' } }));
    expect(requestsTo('/channels')).toHaveLength(4);
    await jest.advanceTimersByTimeAsync(60_000);
    expect(selectors.selectChannelIds(state())).toEqual(['nrk', 'tv2']);
    await jest.advanceTimersByTimeAsync(600_000);
    expect(requestsTo('/channels')).toHaveLength(5);
  });

  test('is available on iOS even if the streams for casting fail to load', async () => {
    overrideOs('ios');
    const responses = [aChannelList('nrk')];
    const { dispatch, state } = startStore(routes, { '/channels': () => responses.shift() ?? { status: 503 } });
    await cacheResponse('channels', { channels: [{ id: 'stored' }] }, 'DASH');
    dispatch(actions.getChannelsStripe(channelSource));
    await settle();
    expect(selectors.selectChannelIds(state())).toEqual(['nrk']);
    expect(selectors.selectChannelById('stored', true)(state())).toMatchObject({ id: 'stored', type: 'tv_channel' });
  });

  test('is there after five seconds on iOS, too, while the service does not respond', async () => {
    overrideOs('ios');
    const { dispatch, state } = startStore(routes, { '/channels': () => new Promise(() => {}) });
    await cacheResponse('channels', { channels: [{ id: 'stored' }] });
    await cacheResponse('channels', { channels: [{ id: 'for casting' }] }, 'DASH');
    dispatch(actions.getChannelsStripe(channelSource));
    await jest.advanceTimersByTimeAsync(5000);
    expect(selectors.selectChannelIds(state())).toEqual(['stored']);
    expect(selectors.selectChannelById('for casting', true)(state())).toBeDefined();
  });

  test('is requested only once from a slow service: the start goes on, and its list is used when it arrives', async () => {
    overrideOs('ios');
    const respondSlowly = () => new Promise<FakeResponse>((resolve) => setTimeout(resolve, 7000, aChannelList('new')));
    const { dispatch, state, requestsTo } = startStore(routes, { '/channels': respondSlowly });
    await cacheResponse('channels', { channels: [{ id: 'stored' }] });
    await cacheResponse('channels', { channels: [{ id: 'for casting' }] }, 'DASH');
    const onSuccess = jest.fn();
    dispatch(actions.getChannelsStripe(channelSource, { onSuccess }));
    await jest.advanceTimersByTimeAsync(5000);
    expect(onSuccess).toHaveBeenCalledTimes(1);
    expect(selectors.selectChannelIds(state())).toEqual(['stored']);
    await jest.advanceTimersByTimeAsync(600_000);
    expect(selectors.selectChannelIds(state())).toEqual(['new']);
    expect(selectors.selectChannelById('new', true)(state())).toBeDefined();
    expect(requestsTo('/channels')).toHaveLength(2);
  });

  test('is empty if the configuration has no address for it', async () => {
    const { dispatch, state } = startStore({}, {});
    dispatch(actions.getChannelsStripe(channelSource));
    await settle();
    expect(selectors.selectChannels(state()).items).toEqual([]);
    expect(selectors.selectChannelStripeRequestSuccess(state()).finished).toBe(true);
  });

  test.each([
    ['is empty if the response has no list', {}, []],
    ['stays as it was if the response describes an error', { errorCode: 1500 }, ['nrk']],
  ])('%s', async (_, body, ids) => {
    const { dispatch, state } = startStore(routes, { '/channels': () => ({ body }) });
    await cacheResponse('channels', { channels: [{ id: 'nrk' }] });
    dispatch(actions.getChannelsStripe(channelSource));
    await settle();
    expect(selectors.selectChannelStripeRequest(state()).status).toBe('SUCCESS');
    expect(selectors.selectChannelIds(state())).toEqual(ids);
  });

  test('is the one of the newest request if several overlap, and each caller is called once, after that', async () => {
    const slow = [delayedResponse(), delayedResponse(), delayedResponse()];
    const responses = slow.map(({ response }) => response);
    const { dispatch, state } = startStore(routes, { '/channels': () => responses.shift() ?? {} });
    const found: string[][] = [];
    const onSuccess = () => found.push(selectors.selectChannelIds(state()));
    for (const meta of [{ onSuccess }, {}, { onSuccess }]) dispatch(actions.getChannelsStripe(channelSource, meta));
    slow[0]?.arrive(aChannelList('old'));
    slow[1]?.arrive(aChannelList('newer'));
    await settle();
    expect(found).toEqual([]);
    slow[2]?.arrive(aChannelList('newest'));
    await settle();
    expect(found).toEqual([['newest'], ['newest']]);
    dispatch(actions.getChannelsStripe(channelSource));
    await settle();
    expect(found).toHaveLength(2);
  });

  test('is not loaded any more after a sign-out, and those who wait for it don’t wait for the next user', async () => {
    const slow = delayedResponse();
    const { dispatch, state, sent } = startStore(routes, { '/channels': () => slow.response });
    const [onSuccess, onFailure] = [jest.fn(), jest.fn()];
    dispatch(actions.getChannelsStripe(channelSource, { onSuccess, onFailure }));
    dispatch(actions.getChannelsStripe(channelSource), logoutSuccess());
    expect(onFailure).toHaveBeenCalledTimes(1);
    slow.arrive({ status: 503 });
    await jest.advanceTimersByTimeAsync(120_000);
    expect(sent).toHaveLength(2);
    expect(selectors.selectChannelStripeRequest(state()).status).toBe(RequestStatus.IDLE);
    expect([onSuccess.mock.calls.length, onFailure.mock.calls.length]).toEqual([0, 1]);
  });
});

test('content providers are found by id, and not requested after a logout', async () => {
  const { dispatch, state, sent } = startStore(routes, { '/providers': () => ({ body: [{ id: 'a', name: 'A' }] }) });
  dispatch(actions.getContentProviders());
  await settle();
  expect(sent).toMatchObject([{ query: { entitlementTag: 'tag' }, authorization: undefined }]);
  expect(selectors.selectContentProvidersById('a')(state())).toEqual({ id: 'a', name: 'A' });
  expect(selectors.selectContentProvidersById('')(state())).toBeUndefined();

  dispatch(setEntitlementTag(''), actions.getContentProviders());
  await settle();
  expect(sent).toHaveLength(2);

  dispatch(logoutSuccess(), actions.getContentProviders());
  await settle();
  expect(sent).toHaveLength(2);
});

test.each([
  ['new', 'new', ['tv2']],
  ['tag', 'tag', []],
  ['', 'tag', []],
])(
  'after purchases with the entitlement tag "%s", requests use the tag "%s", and a new one brings its channels',
  async (entitlementTag, inForce, channels) => {
    const { dispatch, state, requestsTo } = startStore(routes, {
      '/entitlements': () => ({ body: { activeTvods: [{ assetId: 'film' }], entitlementTag } }),
      '/channels': ({ query }) => aChannelList(query.entitlementTag === 'new' ? 'tv2' : 'nrk'),
    });
    dispatch(actions.getPurchasedContent());
    await settle();
    expect(requestsTo('/entitlements')).toMatchObject([
      { query: { includeActiveTvods: 'true', country: 'no' }, authorization: 'Bearer access' },
    ]);
    expect(selectors.selectPurchasedContent(state())).toEqual([{ assetId: 'film' }]);
    expect(state().user.entitlementTag).toBe(inForce);
    expect(selectors.selectChannelIds(state())).toEqual(channels);
  },
);

test('providers and purchases that load again without a change stay the same objects, so no tile renders again', async () => {
  const { dispatch, state } = startStore(routes, {
    '/providers': () => ({ body: [{ id: 'a', name: 'A' }] }),
    '/entitlements': () => ({ body: { activeTvods: [{ assetId: 'film' }], entitlementTag: 'tag' } }),
  });
  const loadAgain = async () => {
    dispatch(actions.getContentProviders(), actions.getPurchasedContent());
    await settle();
    const { stripe, user } = state();
    return [stripe.contentProviders, stripe.purchasedTvods, user.data];
  };
  const before = await loadAgain();
  expect(before).toMatchObject([[{ id: 'a' }], [{ assetId: 'film' }], { entitlementTag: 'tag' }]);
  const after = await loadAgain();
  expect(after.map((value, index) => value === before[index])).toEqual([true, true, true]);
});

test('a guest’s purchases are not requested', async () => {
  const { dispatch, sent } = startStore(routes, {});
  dispatch(logoutSuccess(), loginAsGuestSuccess(true, 'guest'));
  const onDone = jest.fn();
  dispatch(actions.getPurchasedContent({ onDone }));
  await settle();
  expect(sent).toEqual([]);
  expect(onDone).toHaveBeenCalledTimes(1);
});

test.each([
  ['reported once', [200], 1, RequestStatus.SUCCESS],
  ['reported again after a server error', [500, 200], 2, RequestStatus.SUCCESS],
  ['not reported again after a second server error', [500, 503, 200], 2, RequestStatus.PENDING],
  ['not reported again after a refusal', [403, 200], 1, RequestStatus.PENDING],
])('the start of a purchased title is %s', async (_case, statuses, requests, status) => {
  const responses = [...statuses];
  const { dispatch, state, sent } = startStore(routes, { '/view': () => ({ status: responses.shift() }) });
  dispatch(actions.startPurchasedVideo('film'));
  await settle();
  expect(sent).toHaveLength(requests);
  expect(sent[0]).toMatchObject({ method: 'POST', body: { assetId: 'film' }, authorization: 'Bearer access' });
  expect(selectors.selectStartPurchsedVideo(state()).status).toBe(status);
});

test('purchases that arrive after a change of user don’t become those of the next one', async () => {
  const slow = delayedResponse();
  const { dispatch, state } = startStore(routes, { '/entitlements': () => slow.response });
  dispatch(actions.getPurchasedContent());
  await settle();
  dispatch(logoutSuccess(), loginSuccess({ userId: 'next', accessToken: 'access', refreshToken: 'refresh' }));
  slow.arrive({ body: { activeTvods: [{ assetId: 'film' }] } });
  await settle();
  expect(selectors.selectPurchasedContent(state())).toBeUndefined();
});

test('a response with an entitlement tag but without purchases counts as an empty list', async () => {
  const { dispatch, state } = startStore(routes, { '/entitlements': () => ({ body: { entitlementTag: 'tag' } }) });
  dispatch(actions.getPurchasedContent());
  await settle();
  expect(selectors.selectPurchasedContent(state())).toEqual([]);
});

test.each<[string, () => FakeResponse | Promise<FakeResponse>]>([
  ['fails', () => ({ status: 503 })],
  ['sends nonsense', () => ({ body: {} })],
  ['is silent', () => new Promise(() => {})],
])('after a restart, the user still has all purchases while the back end %s', async (_failure, respondAtFirst) => {
  const entitlements = { '/entitlements': (): FakeResponse => ({ body: { activeTvods: [{ assetId: 'listed' }] } }) };
  const first = startStore(routes, entitlements);
  first.dispatch(actions.getPurchasedContent());
  await settle();
  first.dispatch(actions.addPurchase({ assetId: 'just paid', paidMs: Date.now() }));
  await settle();
  const stored = localStorage.getItem('lastReply:purchases') ?? '';

  let respond = respondAtFirst;
  const { dispatch, state, requestsTo } = startStore(routes, { '/entitlements': () => respond() });
  localStorage.setItem('lastReply:purchases', stored);
  dispatch(actions.getPurchasedContent());
  await settle();
  const owned = () => selectors.selectPurchasedContent(state())?.map(({ assetId }) => assetId);
  expect(owned()).toEqual(['listed', 'just paid']);
  expect(selectors.selectPurchasedContentRequest(state()).status).not.toBe(RequestStatus.SUCCESS);

  respond = () => ({ body: { activeTvods: [{ assetId: 'new' }] } });
  await jest.advanceTimersByTimeAsync(80_000);
  expect(requestsTo('/entitlements')).toHaveLength(2);
  expect(owned()).toEqual(['new', 'just paid']);
});

const HOUR = 3_600_000;
const rented = (hoursLeft: number) => ({
  assetId: 'film',
  expires: new Date(Date.now() + hoursLeft * HOUR).toISOString(),
});
const bought = { assetId: 'film', est: true };

test.each<[string, number, () => ActiveTvod, (() => ActiveTvod[])[], number]>([
  ['is still owned while the back end does not list it yet', 1, () => rented(48), [() => []], 1],
  ['is still owned while only an earlier rental is listed', 1, () => rented(48), [() => [rented(-5)]], 2],
  [
    'is still owned while the list contains only its rental, and not the purchase',
    1,
    () => bought,
    [() => [rented(9)]],
    2,
  ],
  ['is owned once when the back end lists it', 0.05, () => rented(48), [() => [rented(48)]], 1],
  ['is still owned if another server does not list it yet', 0.05, () => rented(48), [() => [rented(48)], () => []], 1],
  ['can be rented again after a refund', 1, () => rented(48), [() => [rented(47)], () => []], 0],
  ['can be rented again if it is never listed', 25, () => rented(48), [() => []], 0],
  ['can be rented again if the clock was days ahead', -72, () => rented(48), [() => []], 0],
])('after a restart, a film just paid for %s', async (_fact, hours, purchase, lists, entries) => {
  const first = startStore(routes, { '/entitlements': () => ({ body: { activeTvods: [] } }) });
  first.dispatch(actions.getPurchasedContent());
  await settle();
  first.dispatch(actions.addPurchase({ ...purchase(), paidMs: Date.now() }));
  await settle();
  const stored = localStorage.getItem('lastReply:purchases') ?? '';

  jest.setSystemTime(Date.now() + hours * HOUR);
  const responses = lists.map((list) => ({ body: { activeTvods: list() } }));
  const { dispatch, state } = startStore(routes, { '/entitlements': () => responses.shift() ?? { status: 503 } });
  localStorage.setItem('lastReply:purchases', stored);
  for (const _list of lists) {
    dispatch(actions.getPurchasedContent());
    await settle();
  }
  expect(selectors.selectPurchasedContentRequest(state()).status).toBe(RequestStatus.SUCCESS);
  expect(selectors.selectPurchasedContent(state())).toHaveLength(entries);
});

test.each([
  ['is still owned if another server does not list it three minutes later', 0.05, 1],
  ['can be rented again after a refund', 3, 0],
])(
  'a film that the back end lists right after the payment %s, with or without a restart',
  async (_fact, hours, entries) => {
    const responses = [{ body: { activeTvods: [rented(48)] } }];
    const entitlements = { '/entitlements': () => responses.shift() ?? { body: { activeTvods: [] } } };
    const ownedBy = async ({ dispatch, state }: ReturnType<typeof startStore>) => {
      dispatch(actions.getPurchasedContent());
      await settle();
      return selectors.selectPurchasedContent(state());
    };
    const first = startStore(routes, entitlements);
    first.dispatch(actions.addPurchase({ ...rented(48), paidMs: Date.now() }));
    expect(await ownedBy(first)).toHaveLength(1);
    const stored = localStorage.getItem('lastReply:purchases') ?? '';

    jest.setSystemTime(Date.now() + hours * HOUR);
    expect(await ownedBy(first)).toHaveLength(entries);
    const restarted = startStore(routes, entitlements);
    localStorage.setItem('lastReply:purchases', stored);
    expect(await ownedBy(restarted)).toHaveLength(entries);
  },
);
