import { contentDataOf } from './useNewRelicContentData';

const episode = {
  id: '77',
  type: 'episode',
  title: 'Show',
  episode_title: 'Pilot',
  season_no: 1,
  episode_no: 2,
  catchupInstance: { drmType: 'WIDEVINE' },
  playback_urls: [{ url: 'https://a/b.mpd', format: 'none' }],
};

test('an error record about an episode contains its name', () => {
  expect(contentDataOf(episode, { id: '3', name: 'Fjord' }, false)).toMatchObject({
    assetName: '[77]  Show - S1:E2 - Pilot',
    contentProvider: '[3] - Fjord',
    contentType: 'Episode',
    contentContext: 'VOD',
    drmType: 'WIDEVINE',
  });
});

test('an error record about a channel contains the current programme, or else the channel', () => {
  const channel = { id: '101', title: 'Norrsken' };
  const assetName = (item: object) => contentDataOf(item, undefined, true).assetName;
  expect(assetName({ ...channel, now: { id: 'p1', title: 'News' } })).toBe('[p1] News');
  expect(assetName(channel)).toBe('[101] Norrsken');
});
