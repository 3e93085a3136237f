import { getDetailsData, getNextEpisodeData } from './details';
import { aSource, mockResponse, sent } from './testing/backEnd';

test('details are requested by series or airing, with the stream type of the phone or the receiver', async () => {
  const dataSource = aSource('Mixed', 'series_details', ['id[s1]']);
  mockResponse({ id: 's1', seasons: [] });
  expect(await getDetailsData({ dataSource, itemId: 's1', type: 'series' }, true)).toMatchObject({ id: 's1' });
  expect(sent()).toMatchObject({ pathname: '/v1/series/s1', query: { seriesId: 's1', streamType: 'DASH' } });
  mockResponse({ assetId: 'a1', itemType: 'VOD' });
  expect(await getDetailsData({ dataSource, itemId: 'a1', type: 'other' })).toMatchObject({ id: 'a1' });
  expect(sent().query).toMatchObject({ airingId: 'a1' });
  expect(await getDetailsData({ dataSource, type: 'movie' })).toBeUndefined();
});

test('without an item in the response, there is no next episode', async () => {
  mockResponse({});
  expect(await getNextEpisodeData({ dataSource: aSource('Tv', 'binge_watching_next', ['id[s1]']) })).toBeUndefined();
  expect(sent()).toMatchObject({ pathname: '/v1/series/s1/play-next', query: { imageContext: 'playNextLandscape' } });
});
