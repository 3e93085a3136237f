import { buildSeasonsList } from './seasons';

const seasonOf = (seasonNumber: number | undefined, ...ids: string[]) => ({
  seasonNumber,
  episodes: ids.map((id) => ({ id })),
});
const listed = (...seasons: ReturnType<typeof seasonOf>[]) =>
  buildSeasonsList('Season', { seasons }, ({ id }) => id !== 'hidden').map(
    ({ title, season_no, episodes }) => `${title} (${season_no}): ${episodes.map(({ id }) => id)}`,
  );

test('seasons are sorted, episodes without a season come last, and empty seasons are left out', () => {
  expect(
    listed(seasonOf(3, 'c'), seasonOf(undefined, 'x'), seasonOf(0, 'z'), seasonOf(1, 'a'), seasonOf(2, 'hidden')),
  ).toEqual(['Season 0 (0): z', 'Season 1 (1): a', 'Season 3 (3): c', 'n/a (9999999): x']);
});

test('if two seasons have the same number, the last one counts', () => {
  expect(listed(seasonOf(1, 'a'), seasonOf(1, 'b'))).toEqual(['Season 1 (1): b']);
  expect(buildSeasonsList('Season', undefined)).toEqual([]);
});
