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
  expect(latestWatchedEpisode(seasons, bookmarks)?.id).toBe(id);
});
