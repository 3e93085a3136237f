import { latestWatchedEpisode } from './latestWatchedEpisode';
import type { Bookmark } from './types';

const episode = (season_no: number, episode_no: number) => ({
  id: `${season_no}.${episode_no}`,
  season_no,
  episode_no,
});
// Some series list their newest season first.
const seasons = [
  { seasonNumber: 2, episodes: [episode(2, 1), episode(2, 2)] },
  { seasonNumber: 1, episodes: [episode(1, 1), episode(1, 2)] },
];

test.each<[string, Record<string, Bookmark>, string | undefined]>([
  ['nothing without bookmarks', {}, undefined],
  [
    'the unfinished episode that was watched last',
    { '1.1': { lastWatchedTime: 1 }, '2.1': { lastWatchedTime: 2 }, '2.2': { lastWatchedTime: 3, finished: true } },
    '2.1',
  ],
  ['after a finished season, the next one', { '1.2': { lastWatchedTime: 1, finished: true } }, '2.1'],
  ['nothing after the last episode', { '2.2': { lastWatchedTime: 1, finished: true } }, undefined],
])('%s', (_fact, bookmarks, id) => {
  expect(latestWatchedEpisode(seasons, bookmarks, () => true)?.id).toBe(id);
});

test('after a finished broadcast, repeats are skipped, and episodes that can be watched come first', () => {
  const broadcast = (id: string, air_time_start: number, episode_no?: number) => ({ id, air_time_start, episode_no });
  const nextAfter = (finishedId: string, ...episodes: ReturnType<typeof broadcast>[]) =>
    latestWatchedEpisode([{ episodes }], { [finishedId]: { finished: true } }, ({ id }) => id !== 'tomorrow')?.id;
  expect(nextAfter('one', broadcast('one', 1, 1), broadcast('repeat', 2, 1), broadcast('two', 3, 2))).toBe('two');
  expect(nextAfter('one', broadcast('one', 1, 1), broadcast('tomorrow', 8, 2), broadcast('two', 3, 2))).toBe('two');
  expect(nextAfter('one', broadcast('one', 1, 1), broadcast('repeat', 2, 1), broadcast('tomorrow', 9, 2))).toBe(
    'tomorrow',
  );
});

test.each<[string, (hour: number) => object, string]>([
  ['news continue with the latest broadcast', () => ({ episode_title: 'Series' }), 'at 3'],
  ['named parts continue with the next one', () => ({ episode_title: 'A part of its own' }), 'at 2'],
  ['so do parts that are named in the title', (hour) => ({ title: `${hour}`, episode_title: `${hour}` }), 'at 2'],
  ['and parts on demand', () => ({ episode_title: 'Series', item_type: 'VOD' }), 'at 2'],
])('without numbers, %s', (_, named, expected) => {
  const episodes = [1, 2, 3, 4].map((hour) => ({
    id: `at ${hour}`,
    air_time_start: hour,
    title: 'Series',
    ...named(hour),
  }));
  const next = (watched: Bookmark) =>
    latestWatchedEpisode([{ episodes }], { 'at 1': watched }, ({ id }) => id !== 'at 4')?.id;
  expect(next({ finished: true })).toBe(expected);
  expect(next({ currentPosition: 60 })).toBe(expected === 'at 3' ? 'at 3' : 'at 1');
});

test('an unfinished episode that is no longer available is passed over', () => {
  const bookmarks = { '1.1': { lastWatchedTime: 2 }, '1.2': { lastWatchedTime: 1, finished: true } };
  expect(latestWatchedEpisode(seasons, bookmarks, ({ id }) => id !== '1.1')?.id).toBe('2.1');
});
