import { isChannelDataSource } from 'src/config/dataSourceKinds';
import type { ContentMetadata } from 'src/services/content/types';
import { getCCIntentFromScreen, getDetailPageIntent } from './pageIntents';

test.each([
  [{ type: 'movie', item_type: 'VOD' }, 'VOD_MOVIE_DETAILS'],
  [{ type: 'other', item_type: 'EPG' }, 'TV_MOVIE_DETAILS'],
  [{ type: 'series', item_type: 'VOD' }, 'VOD_SERIES_DETAILS'],
  [{ type: 'episode', item_type: 'VOD' }, 'TV_SERIES_DETAILS'],
  [{ type: 'program', item_type: 'EPG' }, 'CHANNEL_DETAILS'],
  [undefined, 'CHANNEL_DETAILS'],
])('the details of %j look like %s', (item, intent) => {
  expect(getDetailPageIntent(item as ContentMetadata | undefined).name).toBe(intent);
});

test('a screen that is no configured page has no look of its own', () => {
  expect(getCCIntentFromScreen('ABOUT').name).toBe('SETTINGS');
  expect(getCCIntentFromScreen('FAVORITES').name).toBe('FAVORITES');
  expect(getCCIntentFromScreen('PLAYER').name).toBe('UNKNOWN');
});

test('a search lists channels only when a whole filter says so', () => {
  const search = (filter: string[]) => ({ request: { method: 'search' }, params: { filter } });
  expect(isChannelDataSource(search(['a[b]', 'contentType[CHANNEL]']))).toBe(true);
  expect(isChannelDataSource(search(['a[b]&contentType[CHANNEL]']))).toBe(false);
});
