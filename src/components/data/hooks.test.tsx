import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { legacy_createStore } from 'redux';
import type { ContentMetadata } from 'src/services/content/types';
import { getDetailsData } from 'src/services/data-manager/details';
import * as navigation from 'src/services/navigation/navigation';
import { SHOW_PLAYER } from 'src/store/player/actions';
import * as purchases from 'src/store/stripe/loadPurchases';
import { startStore } from 'src/store/testing/startStore';
import { logoutSuccess } from 'src/store/user/actions';
import { useDetailPageDataManager } from './useDetailPageDataManager';
import { useMultisender } from './useMultisender';
import { useRowRequest } from './useRowRequest';

jest.mock('src/services/data-manager/details');
const requestDetails = jest.mocked(getDetailsData);

function withStore({ entitlementTag = 'tag', geoblocked = false, hasSession = true } = {}) {
  const channels = { items: [{ id: 'c1', title: 'One' }] };
  const state = {
    user: { entitlementTag, language: 'no', data: hasSession ? { countryCode: 'no', geoblocked } : null },
    profiles: { activeProfile: { id: 'p', name: 'P', parentalLevel: 12, kids: true } },
    stripe: { channel: { channels }, newPurchases: [{ assetId: 'paid' }] },
  };
  const store = legacy_createStore(() => state);
  const dispatch = jest.spyOn(store, 'dispatch');
  const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>;
  return { wrapper, dispatch };
}

beforeEach(() => requestDetails.mockReset());

async function detailsFor(item: ContentMetadata, viewer?: Parameters<typeof withStore>[0]) {
  const { result } = renderHook(() => useDetailPageDataManager(), withStore(viewer));
  const details = await act(() => result.current.getDetailsData({ item }));
  return { details, hook: result.current };
}

test.each([
  [{ type: 'episode', item_type: 'VOD', id: 'e', series_id: 's' }, 'series_details', ['id[s]'], 'e'],
  [{ type: 'episode', item_type: 'EPG', id: 'e', series_id: 's' }, 'series_details', ['id[s]', 'airingId[e]'], 's'],
  [{ type: 'series', id: 'x', series_id: 's' }, 'series_details', ['id[s]'], 's'],
  [{ type: 'other', item_type: 'VOD', id: 'm' }, 'vod_movie_details', ['id[m]'], 'm'],
  [{ type: 'other', item_type: 'EPG', id: 'a' }, 'epg_detail', ['includeLte[true]'], 'a'],
])('the details of %j are requested from %s', async (item, method, filters, itemId) => {
  await detailsFor(item);
  const filter = ['country[no]', 'language[no]', ...filters, 'parentalLevel[12]', 'kids[true]'];
  const request = { dataSource: { request: { method }, params: { filter } }, itemId, entitlementTag: 'tag' };
  expect(requestDetails).toHaveBeenCalledWith(expect.objectContaining({ itemId }), false);
  expect(requestDetails.mock.lastCall?.[0]).toMatchObject(request);
});

test('no request is sent for a kind without details, or without a session', async () => {
  expect((await detailsFor({ type: 'movie', id: 'm' })).details).toBeUndefined();
  const series = { type: 'series', series_id: 's' };
  expect((await detailsFor(series, { hasSession: false })).details).toBeUndefined();
  expect(requestDetails).not.toHaveBeenCalled();
  await detailsFor(series, { entitlementTag: '' });
  expect(requestDetails).toHaveBeenCalledTimes(1);
});

test('an episode is found by its id, by its numbers or as the first one, and gets the title of its series', async () => {
  const episodes = [
    { id: 'e1', season_no: 1, episode_no: 1, title: 'Pilot' },
    { id: 'e2', season_no: 1, episode_no: 2 },
    { id: 'e3', season_no: 1, episode_no: 3 },
  ];
  requestDetails.mockResolvedValue({ id: 's', title: 'Series', seasons: [{ seasonNumber: 1, episodes }] });
  const found = async (item: ContentMetadata) => (await detailsFor({ type: 'episode', ...item })).details;
  expect(await found({ id: 'e2', season_no: 1, episode_no: 3 })).toMatchObject({ id: 'e2', title: 'Series' });
  expect(await found({ id: 'gone', season_no: 1, episode_no: 3 })).toMatchObject({ id: 'e3' });
  expect(await found({ id: 'gone' })).toMatchObject({ id: 'e1', title: 'Series' });
});

test('pressed news stay what they are, even if their series doesn’t list them', async () => {
  const episodes = [{ id: 'yesterday' }, { id: 'today' }];
  requestDetails.mockResolvedValue({ title: 'News', description: 'Daily', seasons: [{ episodes }] });
  const pressed = async (id: string) => (await detailsFor({ type: 'episode', id, title: 'News at six' })).details;
  expect(await pressed('today')).toMatchObject({ id: 'today' });
  expect(await pressed('unlisted')).toMatchObject({ id: 'unlisted', description: 'Daily', seasons: [{ episodes }] });
});

test('a screen gets the error of a failed request, and the item itself for an empty response', async () => {
  const failure = new Error('refused');
  requestDetails.mockRejectedValueOnce(failure);
  const item = { type: 'series', series_id: 's' };
  expect((await detailsFor(item)).hook).toMatchObject({ error: failure, isFetching: false, data: undefined });
  requestDetails.mockResolvedValueOnce(undefined);
  expect((await detailsFor(item)).details).toBe(item);
});

test('if a film’s details can’t be loaded, the data of its tile are used, but not for a cast receiver', async () => {
  requestDetails.mockRejectedValue(new Error('out of order'));
  const film = { type: 'other', item_type: 'VOD', id: 'm', title: 'Film', playback_urls: [{ url: 'https://stream' }] };
  expect(await detailsFor(film)).toMatchObject({ details: film, hook: { data: film, error: undefined } });
  const { result } = renderHook(() => useDetailPageDataManager(), withStore());
  expect(await act(() => result.current.getDetailsData({ item: film, castingType: true }))).toBeUndefined();
  expect((await detailsFor({ ...film, playback_urls: [] })).details).toBeUndefined();
});

test('a late response to an earlier request doesn’t replace the newer one', async () => {
  const respond: ((details: ContentMetadata) => void)[] = [];
  requestDetails.mockImplementation(() => new Promise((resolve) => respond.push(resolve)));
  const { result } = renderHook(() => useDetailPageDataManager(), withStore());
  await act(async () => {
    void result.current.getDetailsData({ item: { type: 'series', series_id: 'old' } });
    void result.current.getDetailsData({ item: { type: 'series', series_id: 'new' } });
  });
  await act(async () => respond[1]?.({ id: 'new' }));
  await act(async () => respond[0]?.({ id: 'old' }));
  expect(result.current).toMatchObject({ data: { id: 'new' }, isFetching: false });
});

async function openCastOf(mediaInfo: object | null, isAbroad = false) {
  const { wrapper, dispatch } = withStore({ geoblocked: isAbroad });
  const setIsModalVisible = jest.fn();
  const client = { getMediaStatus: async () => ({ mediaInfo }) as never };
  const { result } = renderHook(() => useMultisender({ client, setIsModalVisible }), { wrapper });
  await act(() => result.current.openMultisenderCast());
  return { played: dispatch.mock.calls.map(([action]) => action as unknown), setIsModalVisible };
}

test('the player opens with the channel or item that the receiver plays, without casting it again', async () => {
  const live = await openCastOf({ streamType: 'LIVE', customData: { channelId: 'c1' } });
  const channel = { id: 'c1', title: 'One' };
  expect(live.played).toEqual([
    { type: SHOW_PLAYER, payload: { config: { videoItem: { ...channel, ignoreCast: true }, nowNextItem: channel } } },
  ]);
  expect(live.setIsModalVisible).toHaveBeenCalledWith(false);

  requestDetails.mockResolvedValue({ id: 'm' });
  const movie = await openCastOf({
    streamType: 'BUFFERED',
    customData: { contentType: 'VOD', itemType: 'other', assetId: 'm' },
  });
  expect(movie.played).toEqual([
    { type: SHOW_PLAYER, payload: { config: { videoItem: { id: 'm', ignoreCast: true }, playbackType: 'movie' } } },
  ]);
});

test('a rental that only another account has paid for opens its details page', async () => {
  const open = jest.spyOn(navigation, 'navigateToScreen');
  jest.spyOn(purchases, 'loadPurchases').mockResolvedValue([]);
  const playedRental = async (id: string) => {
    requestDetails.mockResolvedValue({ id, vod_type: 'TVOD' });
    return (await openCastOf({ customData: { contentType: 'VOD', itemType: 'other', assetId: id } })).played.length;
  };
  expect(await playedRental('paid')).toBe(1);
  expect(open).not.toHaveBeenCalled();
  expect(await playedRental('unpaid')).toBe(0);
  expect(open).toHaveBeenCalledWith('DETAILS', { item: { id: 'unpaid', vod_type: 'TVOD' } });
});

test('nothing plays for an unknown channel, a receiver without media or a user abroad', async () => {
  expect((await openCastOf({ streamType: 'LIVE', customData: { channelId: 'c1' } }, true)).played).toEqual([]);
  expect((await openCastOf({ streamType: 'LIVE', customData: { channelId: 'other' } })).played).toEqual([]);
  expect((await openCastOf(null)).played).toEqual([]);
});

test('after a logout, the closing page requests no more rows', async () => {
  const { store, dispatch, sent } = startStore({ Vod: { medialist: '/films' } }, { '/films': () => ({ body: {} }) });
  const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store as never}>{children}</Provider>;
  const { result } = renderHook(() => useRowRequest(), { wrapper });
  const row = { datasource: { Service: 'Vod', request: { method: 'medialist' }, params: {} } };
  await act(() => result.current(row));
  expect(sent).toHaveLength(1);
  act(() => dispatch(logoutSuccess()));
  expect(await result.current(row)).toBeNull();
  expect(sent).toHaveLength(1);
});
