import type { ContentMetadata } from 'src/services/content/types';
import { isEpisodeAvailable } from './isEpisodeAvailable';

const NOW = Date.parse('2026-01-10T20:00:00Z');
const purchases = [
  { assetId: 'rented', expires: '2026-01-11T00:00:00Z' },
  { assetId: 'over', expires: '2026-01-10T19:00:00Z' },
  { assetId: 'bought', est: true },
  { assetId: 'endless' },
  { assetId: 'ending', expires: '2026-01-10T20:00:00Z' },
];
const forSale = (id: string): ContentMetadata => ({ id, vod_type: 'TVOD' });

test.each<[string, ContentMetadata, boolean]>([
  ['an episode of the subscription', { id: '1', vod_type: 'SVOD' }, true],
  ['one that has been on air', { id: '2', air_time_start: NOW / 1000 - 60 }, true],
  ['one still to come', { id: '3', air_time_start: NOW / 1000 + 60 }, false],
  ['a rented one', forSale('rented'), true],
  ['a bought one', forSale('bought'), true],
  ['one whose rental is over', forSale('over'), false],
  ['one whose purchase has no end', forSale('endless'), true],
  ['one whose rental ends this moment', forSale('ending'), true],
  ['one that was never paid for', forSale('new'), false],
])('%s', (_episode, episode, isListed) => {
  expect(isEpisodeAvailable(episode, purchases as never, NOW)).toBe(isListed);
});
