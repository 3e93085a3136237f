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
  ['an episode that has been broadcast', { id: '2', air_time_start: NOW / 1000 - 60 }, true],
  ['an episode that is still to come', { id: '3', air_time_start: NOW / 1000 + 60 }, false],
  ['a rented episode', forSale('rented'), true],
  ['a bought episode', forSale('bought'), true],
  ['an episode whose rental has ended', forSale('over'), false],
  ['an episode whose purchase has no end', forSale('endless'), true],
  ['an episode whose rental ends right now', forSale('ending'), true],
  ['an episode that was never paid for', forSale('new'), false],
])('whether the player can continue with %s', (_episode, episode, isListed) => {
  expect(isEpisodeAvailable(episode, purchases as never, NOW)).toBe(isListed);
});
