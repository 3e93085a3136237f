import { watchProgress } from './watchProgress';

const film = { duration: 90 };

test.each([
  ['half of a film', { currentPosition: 2700 }, film, [2700, 0.5, false]],
  ['just before the end', { currentPosition: 5399 }, film, [5399, 0.99, false]],
  [
    'a percentage that would be too low if the division came first',
    { currentPosition: 1566 },
    film,
    [1566, 0.29, false],
  ],
  ['beyond the end', { currentPosition: 6000 }, film, [6000, 1, false]],
  ['a quarter of a broadcast', { currentPosition: 900 }, { airStart: 1000, airEnd: 4600 }, [900, 0.25, false]],
  ['watched to the end', { currentPosition: 5400, finished: true }, film, [0, 0, false]],
  ['an item of unknown length', { currentPosition: 900 }, {}, [0, 0, false]],
  ['never begun', undefined, film, [0, 0, false]],
])('the progress in an item: %s', (_, bookmark, length, expected) => {
  expect(watchProgress(bookmark, length)).toEqual(expected);
});
