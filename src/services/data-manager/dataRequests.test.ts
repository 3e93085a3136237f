import type { DataSource } from 'src/config/types';
import { API_CONFIG } from 'src/environments/apiConfig';
import { type BackEndSession, bindSession } from 'src/services/http/session';
import { i18n } from 'src/services/locale/translationSetup';
import { deleteStreamBookmarkRequest, getStreamBookmarkRequest } from './bookmarks';
import { getDetailsData, getNextEpisodeData } from './details';
import { getEpgData } from './guide';
import { getGalleryData, getStripeData } from './pages';
import { getEntitlementsRequest } from './purchases';
import { checkConcurrencyStream, getLicenseStream } from './streams';
import { getTranslationsData } from './texts';

const api = API_CONFIG('PROD');
bindSession({ getRoutes: () => api.routes } as BackEndSession);

const send = jest.spyOn(globalThis, 'fetch');

function backEndAnswers(body: unknown, status = 200) {
  send.mockReset();
  send.mockImplementation(async () => new Response(JSON.stringify(body), { status }));
}

function sent() {
  const [address, options] = send.mock.lastCall ?? [];
  const { pathname, searchParams } = new URL(String(address));
  return { pathname, query: Object.fromEntries(searchParams), headers: options?.headers, body: options?.body };
}

const aSource = (Service: string, method: string, filter: string[] = [], size?: number | string): DataSource => ({
  Service,
  request: { method },
  params: { filter, size },
});

const emptyList = { items: [], totalCount: 0 };

describe('a row', () => {
  test('fills in its placeholders, and its own parameters win over filters', async () => {
    backEndAnswers(emptyList);
    const filters = ['id[42]', 'streamType[:streamType]', 'favoriteType[:favoriteType]', 'offset[7]', 'genre[drama]'];
    const dataSource = aSource('Mixed', 'medialist', filters, '20');
    await getStripeData({ dataSource, limit: 0, offset: 15, entitlementTag: 'tag', accessToken: 'token' });
    expect(sent()).toMatchObject({ pathname: '/v1/medialist/42', headers: { Authorization: 'Bearer token' } });
    expect(sent().query).toEqual({
      streamType: 'DASH',
      favoriteType: 'asset',
      offset: '15',
      genre: 'drama',
      entitlementTag: 'tag',
      limit: '20',
      includeTvods: 'true',
    });
  });

  test('searches for the term unless its filters name one', async () => {
    backEndAnswers(emptyList);
    await getStripeData({ dataSource: aSource('Mixed', 'search'), searchTerm: 'fjord' });
    expect(sent().query).toMatchObject({ searchTerm: 'fjord', includeLte: 'true' });
    await getStripeData({ dataSource: aSource('Mixed', 'search', ['searchTerm[fixed]']), searchTerm: 'fjord' });
    expect(sent().query.searchTerm).toBe('fixed');
    expect(sent().query).not.toHaveProperty('includeLte');
    await getStripeData({ dataSource: aSource('Mixed', 'search', ['searchTerm[:searchTerm]']), searchTerm: 'fjord' });
    expect(sent().query.searchTerm).toBe('fjord');
  });

  test('counts the channels it received, where a gallery gives the configured size', async () => {
    backEndAnswers({ channels: [{ id: 'c1', name: 'One' }], totalCount: 9 });
    const dataSource = aSource('Tv', 'allchannels', [], '20');
    const channel = expect.objectContaining({ id: 'c1', type: 'tv_channel' });
    expect(await getStripeData({ dataSource })).toEqual({ size: 1, total_items: 9, items: [channel] });
    expect(await getGalleryData({ dataSource, type: 'tv_channel' })).toMatchObject({ size: '20', items: [channel] });
  });

  test('of programmes on now is out of date after five minutes when the reply names no time', async () => {
    jest.useFakeTimers({ now: 1_000_000 });
    const dataSource = aSource('Tv', 'nowandnext');
    backEndAnswers({ items: [{ channelId: 'c1', now: { airingId: 'a' } }], resultCount: 1 });
    const data = await getStripeData({ dataSource });
    expect(data).toMatchObject({ total_items: 1, nextUpdate: 1300 });
    expect(data?.items[0]?.now).not.toHaveProperty('series_id');
    backEndAnswers({ items: [], nextUpdateTime: 5_000 });
    expect((await getStripeData({ dataSource }))?.nextUpdate).toBe(5);
    jest.useRealTimers();
  });
});

test('nothing is sent for a data source without a route', async () => {
  backEndAnswers(emptyList);
  expect(await getStripeData({ dataSource: aSource('Tv', 'channelswithcatchup') })).toBeUndefined();
  expect(await checkConcurrencyStream({ datasource: aSource('Tv', 'none'), accessToken: 't' })).toBeUndefined();
  expect(send).not.toHaveBeenCalled();
});

test.each([
  ['a refusal', { errorCode: 1 }, 500],
  ['a page of text', '<html>Sign in to this network</html>', 200],
])('rows and details report %s, galleries, the guide and the next episode come back empty', async (_, body, status) => {
  const dataSource = aSource('Tv', 'epg_list');
  backEndAnswers(body, status);
  await expect(getStripeData({ dataSource })).rejects.toThrow();
  await expect(getDetailsData({ dataSource, type: 'series' })).rejects.toThrow();
  expect(await getGalleryData({ dataSource })).toBeUndefined();
  expect(await getEpgData({ dataSource })).toBeUndefined();
  expect(await getNextEpisodeData({ dataSource })).toBeUndefined();
});

test('a page of text leaves the known purchases and play positions alone', async () => {
  backEndAnswers('<html>Sign in to this network</html>');
  const request = { url: 'https://tavorin.example/v1', accessToken: 't' };
  const viewer = { entitlementTag: '', language: 'en', country: 'no' };
  await expect(getEntitlementsRequest({ ...request, ...viewer })).rejects.toThrow();
  await expect(getStreamBookmarkRequest(request)).rejects.toThrow();
});

test('a row whose reply names no items is empty', async () => {
  backEndAnswers({ totalCount: 0 });
  expect(await getStripeData({ dataSource: aSource('Mixed', 'medialist', ['id[1]']) })).toMatchObject({ items: [] });
});

test('details are asked for by series or airing, in the stream type of who plays them', async () => {
  const dataSource = aSource('Mixed', 'series_details', ['id[s1]']);
  backEndAnswers({ id: 's1', seasons: [] });
  expect(await getDetailsData({ dataSource, itemId: 's1', type: 'series' }, true)).toMatchObject({ id: 's1' });
  expect(sent()).toMatchObject({ pathname: '/v1/series/s1', query: { seriesId: 's1', streamType: 'DASH' } });
  backEndAnswers({ assetId: 'a1', itemType: 'VOD' });
  expect(await getDetailsData({ dataSource, itemId: 'a1', type: 'other' })).toMatchObject({ id: 'a1' });
  expect(sent().query).toMatchObject({ airingId: 'a1' });
  expect(await getDetailsData({ dataSource, type: 'movie' })).toBeUndefined();
});

test('a next-episode reply without an item ends the series', async () => {
  backEndAnswers({});
  expect(await getNextEpisodeData({ dataSource: aSource('Tv', 'binge_watching_next', ['id[s1]']) })).toBeUndefined();
  expect(sent()).toMatchObject({ pathname: '/v1/series/s1/play-next', query: { imageContext: 'playNextLandscape' } });
});

test('a stream session is reported under its own address with the facts that are known', async () => {
  backEndAnswers({ nextUpdateInSec: 30 });
  const filters = ['sessionId[1-2]', 'deviceId[d]', 'assetId[]', 'profileId[p]'];
  const datasource = aSource('Streaming', 'content_reporting', filters);
  expect(await checkConcurrencyStream({ datasource, accessToken: 'token' })).toEqual({ nextUpdateInSec: 30 });
  expect(sent().pathname).toBe('/v1/stream/session/1-2/streaming');
  expect(JSON.parse(String(sent().body))).toEqual({ deviceId: 'd', profileId: 'p' });
});

test('a licence is asked for without the headers of the app', async () => {
  backEndAnswers({ license: 'L' });
  const request = { url: 'https://drm/widevine/1', accessToken: 'token', spcString: 'spc' };
  expect(await getLicenseStream(request)).toBe('L');
  expect(sent().headers).not.toHaveProperty('X-Tavorin-AppVariant');
  expect(sent().body).toBe('{"spc":"spc"}');
});

test('the id of a bookmark to delete cannot leave its place in the address', async () => {
  send.mockReset();
  send.mockResolvedValue(new Response(null, { status: 204 }));
  const url = 'https://back/v1/stream/bookmark';
  const reply = await deleteStreamBookmarkRequest({ accessToken: 't', id: 'a/../b', type: 'asset', url });
  expect(reply.status).toBe(204);
  expect(sent().pathname).toBe('/v1/stream/bookmark/asset/a%2F..%2Fb');
});

test('downloaded texts join the built-in ones, and a failed download changes nothing', async () => {
  send.mockReset();
  send.mockImplementation(async (address) =>
    String(address).includes('/no') ? new Response('{"NEW_TEXT":"Ny"}') : new Response('', { status: 500 }),
  );
  const languages = ['no', 'sv'].map((code) => ({ code, url: `https://texts/${code}?apiKey=<apiKey>` }));
  await getTranslationsData(languages, 'a&b');
  expect(send.mock.calls.map(([address]) => String(address))).toContain('https://texts/no?apiKey=a&b');
  expect([i18n.t('NEW_TEXT', { lng: 'no' }), i18n.t('NEW_TEXT', { lng: 'sv' })]).toEqual(['Ny', 'NEW_TEXT']);
});
