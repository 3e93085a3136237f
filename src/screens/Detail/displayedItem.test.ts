import type { ContentMetadata } from 'src/services/content/types';
import { chooseDisplayedItem, episodeOfPlayer, isStillEmpty } from './displayedItem';

const NOW = Date.parse('2026-03-10T20:00:00Z');
const HOUR = 3600;

const episode = (season_no: number, episode_no: number): ContentMetadata => ({
  id: `${season_no}x${episode_no}`,
  type: 'episode',
  item_type: 'VOD',
  playback_urls: [{ url: 'stream' }],
  series_id: 'series',
  season_no,
  episode_no,
  title: 'Own title',
});
const seasons = [
  { seasonNumber: 2, episodes: [episode(2, 1), episode(2, 3)] },
  { seasonNumber: 1, episodes: [episode(1, 2), episode(1, 1)] },
];
const series: ContentMetadata = { id: 'series', type: 'series', title: 'The series', seasons };
const leftOff = episode(2, 3);

/** A broadcast without season and episode number. If it has begun, it can be watched. */
const broadcast = (id: string, startsInHours: number): ContentMetadata => ({
  id,
  type: 'episode',
  item_type: 'EPG',
  series_id: 'news',
  air_time_start: NOW / 1000 + startsInHours * HOUR,
  air_time_end: NOW / 1000 + (startsInHours + 1) * HOUR,
  playback_urls: startsInHours < 0 ? [{ url: 'stream' }] : [],
});
const newsSeasons = [{ episodes: [broadcast('yesterday', -24), broadcast('today', -2), broadcast('tomorrow', 22)] }];
const news = { id: 'news', type: 'series', title: 'News', seasons: newsSeasons };

test.each<[string, ContentMetadata, ContentMetadata | undefined, string]>([
  ['an episode opens, even if another one was watched last', { season_no: 2, episode_no: 1 }, leftOff, '2x1'],
  ['the numbers may be texts, as they are in links', { season_no: '2', episode_no: '1' } as never, undefined, '2x1'],
  ['an episode is found by its id before its numbers', { id: '1x2', season_no: 2, episode_no: 1 }, leftOff, '1x2'],
  ['a series opens at the episode that was watched last', { type: 'series', season_no: 3 }, leftOff, '2x3'],
  ['the tile of a series may have the id of an episode', { type: 'series', id: '1x2' }, leftOff, '2x3'],
  ['an unwatched series opens at the first episode of the lowest season', { season_no: 2 }, undefined, '1x1'],
  ['a link to an unknown episode opens the series', { season_no: 2, episode_no: 30 }, undefined, '1x1'],
  ['an episode number without a season finds no episode of a season', { episode_no: 2 }, undefined, '1x1'],
])('%s', (_name, opensOn, latestWatched, id) => {
  expect(chooseDisplayedItem(opensOn, series, latestWatched, NOW).id).toBe(id);
});

test('a series keeps its title, whichever episode it opens', () => {
  expect(chooseDisplayedItem({}, series, leftOff, NOW)).toMatchObject({ id: '2x3', title: 'The series' });
  expect(chooseDisplayedItem({}, series, undefined, NOW)).toMatchObject({ id: '1x1', title: 'The series' });
});

test('a pressed broadcast without numbers opens, even if its series doesn’t list it', () => {
  const opened = (pressed: ContentMetadata) =>
    chooseDisplayedItem(pressed, { ...pressed, seasons: newsSeasons }, broadcast('yesterday', -24), NOW).id;
  expect(opened(broadcast('today', -2))).toBe('today');
  expect(opened(broadcast('last week', -170))).toBe('last week');
  expect(opened({ ...broadcast('last week', -170), season_no: 2026 })).toBe('last week');
});

test('a series opens at the first broadcast that can be watched, or at the first one if none can', () => {
  const firstOf = (...episodes: ContentMetadata[]) =>
    chooseDisplayedItem({ type: 'series' }, { ...news, seasons: [{ episodes }] }, undefined, NOW).id;
  const withoutCatchup = { ...broadcast('lost', -48), playback_urls: [] };
  expect(firstOf(withoutCatchup, broadcast('tomorrow', 22), broadcast('today', -2))).toBe('today');
  expect(firstOf(withoutCatchup, broadcast('live', -0.5))).toBe('live');
  expect(firstOf(withoutCatchup, broadcast('tomorrow', 22))).toBe('lost');
});

test('a series is empty only if it has neither episodes nor a stream of its own', () => {
  const announced = { ...series, seasons: [{ seasonNumber: 1, episodes: [] }] };
  const isEmpty = (details: ContentMetadata) => isStillEmpty(chooseDisplayedItem({}, details, undefined, NOW));
  expect(isEmpty(announced)).toBe(true);
  expect(isEmpty(series)).toBe(false);
  expect(isEmpty({ ...announced, playback_urls: [{ url: 'https://a.example/whole' }] })).toBe(false);
});

test('the page follows the player to another episode of the series, and takes over its title', () => {
  const displayed = episode(2, 1);
  expect(episodeOfPlayer({ ...episode(2, 3), title: 'Series' }, displayed, seasons)).toMatchObject({
    id: '2x3',
    title: 'Series',
  });
  expect(episodeOfPlayer({ ...episode(1, 1), id: 'on demand' }, displayed, seasons)?.id).toBe('1x1');
  expect(episodeOfPlayer({ ...displayed, id: 'on demand' }, displayed, seasons)).toBeUndefined();
  expect(episodeOfPlayer(displayed, displayed, seasons)).toBeUndefined();
  expect(episodeOfPlayer({ ...episode(2, 3), series_id: 'other' }, displayed, seasons)).toBeUndefined();
});

test('the page also follows the player to a broadcast without numbers', () => {
  const [yesterday, today] = newsSeasons[0]!.episodes;
  expect(episodeOfPlayer(today, yesterday, newsSeasons)?.id).toBe('today');
  expect(episodeOfPlayer(broadcast('unlisted', -1), yesterday, newsSeasons)).toBeUndefined();
});
