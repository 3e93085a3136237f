import { seasonOf, startIndex } from './shownSeason';

test('a broadcast without numbers opens its own season, and the row scrolls to it', () => {
  const [morning, evening] = [{ id: 'morning' }, { id: 'evening' }];
  const list = [
    { title: 'Season 1', season_no: 1, episodes: [{ id: 'other' }] },
    { title: 'Season 2', season_no: 2, episodes: [morning, evening] },
  ];
  expect([seasonOf(evening, list), startIndex(evening, [morning, evening])]).toEqual([2, 1]);
});

test('the row scrolls to the pressed repeat, and not to the first broadcast of the same episode', () => {
  const broadcasts = [
    { id: 'first', episode_no: 4 },
    { id: 'repeat', episode_no: 4 },
  ];
  expect(startIndex({ id: 'repeat', episode_no: 4 }, broadcasts)).toBe(1);
});
