import { getStreamBookmarkRequest } from './bookmarks';
import { getDetailsData, getNextEpisodeData } from './details';
import { getEpgData } from './guide';
import { getGalleryData, getStripeData } from './pages';
import { getEntitlementsRequest } from './purchases';
import { checkConcurrencyStream } from './streams';
import { aSource, mockResponse, send } from './testing/backEnd';

test('nothing is sent for a data source without a route', async () => {
  mockResponse({ items: [], totalCount: 0 });
  expect(await getStripeData({ dataSource: aSource('Tv', 'channelswithcatchup') })).toBeUndefined();
  expect(await checkConcurrencyStream({ datasource: aSource('Tv', 'none'), accessToken: 't' })).toBeUndefined();
  expect(send).not.toHaveBeenCalled();
});

test.each([
  ['a refusal', { errorCode: 1 }, 500],
  ['a web page instead of data', '<html>Sign in to this network</html>', 200],
])(
  'after %s, rows and details reject, while galleries, the guide and the next episode are empty',
  async (_, body, status) => {
    const dataSource = aSource('Tv', 'epg_list');
    mockResponse(body, status);
    await expect(getStripeData({ dataSource })).rejects.toThrow();
    await expect(getDetailsData({ dataSource, type: 'series' })).rejects.toThrow();
    expect(await getGalleryData({ dataSource })).toBeUndefined();
    expect(await getEpgData({ dataSource })).toBeUndefined();
    expect(await getNextEpisodeData({ dataSource })).toBeUndefined();
  },
);

test('a web page instead of data doesn’t count as a list of purchases or bookmarks', async () => {
  mockResponse('<html>Sign in to this network</html>');
  const request = { url: 'https://tavorin.example/v1', accessToken: 't' };
  const viewer = { entitlementTag: '', language: 'en', country: 'no' };
  await expect(getEntitlementsRequest({ ...request, ...viewer })).rejects.toThrow();
  await expect(getStreamBookmarkRequest(request)).rejects.toThrow();
});
