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
])('the details of %j have the style of the page %s', (item, intent) => {
  expect(getDetailPageIntent(item as ContentMetadata | undefined).name).toBe(intent);
});

test('a screen has the intent of its configured page, or UNKNOWN if there is none', () => {
  expect(getCCIntentFromScreen('ABOUT').name).toBe('SETTINGS');
  expect(getCCIntentFromScreen('FAVORITES').name).toBe('FAVORITES');
  expect(getCCIntentFromScreen('PLAYER').name).toBe('UNKNOWN');
});

test('a search returns channels only if a filter of its own says so', () => {
  const search = (filter: string[]) => ({ request: { method: 'search' }, params: { filter } });
  expect(isChannelDataSource(search(['a[b]', 'contentType[CHANNEL]']))).toBe(true);
  expect(isChannelDataSource(search(['a[b]&contentType[CHANNEL]']))).toBe(false);
});
