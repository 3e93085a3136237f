import { checkIsLive } from './checkIsLive';
import { encodeUrlWithTime } from './encodeUrlWithTime';
import { formattingSubtitle } from './formattingSubtitle';

test('an item plays live if it has not ended, or if it was chosen as live', () => {
  const isLive = (item: Parameters<typeof checkIsLive>[0], force?: object) => checkIsLive(item, force, 1_000_000);
  expect(isLive({ air_time_start: 1100, air_time_end: 1200 })).toBe(true);
  expect(isLive({ air_time_end: 900 })).toBe(false);
  expect(isLive({ air_time_end: 900 }, { id: '7' })).toBe(true);
  expect(isLive({ type: 'tv_channel' })).toBe(true);
  expect(isLive({ type: 'movie' })).toBe(false);
});

test.each([
  ['https://a/b.mpd?t=2024-01-31T10:00:00.000Z', 'https://a/b.mpd?t=2024-01-31T10%3A00%3A00.000Z'],
  ['https://a/b.mpd?t=2024-01-31T10%3A00%3A00.000Z', 'https://a/b.mpd?t=2024-01-31T10%3A00%3A00.000Z'],
  ['https://a/b.mpd?start=1:2&t=3:4&end=5', 'https://a/b.mpd?start=1:2&t=3%3A4&end=5'],
  ['https://a/b.mpd', 'https://a/b.mpd'],
  ['', undefined],
])('only the time in %s is encoded, and only once', (url, encoded) => {
  expect(encodeUrlWithTime(url)).toBe(encoded);
});

test('the subtitle of an episode has its numbers and its title', () => {
  const episode = { title: 'Show', season_no: 2, episode_no: 5, episode_title: 'Pilot' };
  expect(formattingSubtitle(episode)).toMatch(/2 .*5 {2}Pilot$/);
  expect(formattingSubtitle({ ...episode, season_no: undefined }, 'Other')).toMatch(/^\D*5 {2}Other$/);
  expect(formattingSubtitle({ title: 'Film' })).toBe('');
});
