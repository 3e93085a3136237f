import { getGalleryData, getStripeData } from './pages';
import { aSource, mockResponse, sent } from './testing/backEnd';

const emptyList = { items: [], totalCount: 0 };

describe('a row', () => {
  test('fills in the placeholders, and its own parameters replace filters of the same name', async () => {
    mockResponse(emptyList);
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

  test('searches for the given term, unless its filters contain one', async () => {
    mockResponse(emptyList);
    await getStripeData({ dataSource: aSource('Mixed', 'search'), searchTerm: 'fjord' });
    expect(sent().query).toMatchObject({ searchTerm: 'fjord', includeLte: 'true' });
    await getStripeData({ dataSource: aSource('Mixed', 'search', ['searchTerm[fixed]']), searchTerm: 'fjord' });
    expect(sent().query.searchTerm).toBe('fixed');
    expect(sent().query).not.toHaveProperty('includeLte');
    await getStripeData({ dataSource: aSource('Mixed', 'search', ['searchTerm[:searchTerm]']), searchTerm: 'fjord' });
    expect(sent().query.searchTerm).toBe('fjord');
  });

  test('has the number of loaded channels as its size, while a gallery has the configured size', async () => {
    mockResponse({ channels: [{ id: 'c1', name: 'One' }], totalCount: 9 });
    const dataSource = aSource('Tv', 'allchannels', [], '20');
    const channel = expect.objectContaining({ id: 'c1', type: 'tv_channel' });
    expect(await getStripeData({ dataSource })).toEqual({ size: 1, total_items: 9, items: [channel] });
    expect(await getGalleryData({ dataSource, type: 'tv_channel' })).toMatchObject({ size: '20', items: [channel] });
  });

  test('of current programmes is updated after five minutes if the response contains no time for it', async () => {
    jest.useFakeTimers({ now: 1_000_000 });
    const dataSource = aSource('Tv', 'nowandnext');
    mockResponse({ items: [{ channelId: 'c1', now: { airingId: 'a' } }], resultCount: 1 });
    const data = await getStripeData({ dataSource });
    expect(data).toMatchObject({ total_items: 1, nextUpdate: 1300 });
    expect(data?.items[0]?.now).not.toHaveProperty('series_id');
    mockResponse({ items: [], nextUpdateTime: 5_000 });
    expect((await getStripeData({ dataSource }))?.nextUpdate).toBe(5);
    jest.useRealTimers();
  });
});

test('a row is empty if the response contains no items', async () => {
  mockResponse({ totalCount: 0 });
  expect(await getStripeData({ dataSource: aSource('Mixed', 'medialist', ['id[1]']) })).toMatchObject({ items: [] });
});

test.each([
  ['found channels', aSource('Mixed', 'search', ['contentType[CHANNEL]'])],
  ['current programmes', aSource('Tv', 'nowandnext')],
])('a row of %s is empty without a list, but fails if the response describes an error', async (_, dataSource) => {
  mockResponse({});
  expect(await getStripeData({ dataSource })).toMatchObject({ items: [] });
  mockResponse({ errorCode: 1500 });
  await expect(getStripeData({ dataSource })).rejects.toThrow();
});
