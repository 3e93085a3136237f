import { seekTarget } from './seekTarget';

test.each([
  ['a film begins at its start', 0, { origin: 0, start: 0, end: 900, isMoving: false }, 0],
  ['the oldest seconds of a live stream are left out', 0, { origin: 500, start: 500, end: 800, isMoving: true }, 510],
  [
    'any other position of a live stream stays the same',
    100,
    { origin: 500, start: 500, end: 800, isMoving: true },
    600,
  ],
  [
    'a position counts from the start at the time of loading',
    100,
    { origin: 450, start: 500, end: 800, isMoving: true },
    550,
  ],
  ['a live stream that has only begun', 0, { origin: 500, start: 500, end: 504, isMoving: true }, 504],
])('%s', (_, seconds, range, target) => {
  expect(seekTarget(seconds, range)).toBe(target);
});
