import { calculateSnapOffsets } from './calculateSnapOffsets';
import { isBeyondEnd } from './isBeyondEnd';

test('a row comes to rest at the start of each tile', () => {
  expect(calculateSnapOffsets(['a', 'b', 'c'], { width: 104, marginRight: 8 })).toEqual([112, 224, 336]);
  expect(calculateSnapOffsets([], { width: 104 })).toEqual([]);
});

test('a top ten comes to rest at the start of each tile, the wide one of the tenth too', () => {
  const stops = calculateSnapOffsets(Array(11).fill('film'), { width: 104, marginRight: 8 }, true);
  expect([stops[0], stops[8], stops[9]]).toEqual([172, 9 * 172, 9 * 172 + 232]);
});

test.each([
  ['at its end, and one tile less', { before: 10, now: 9, firstVisible: 6 }, true],
  ['further in front', { before: 10, now: 9, firstVisible: 5 }, false],
  ['at its end, and one tile more', { before: 10, now: 11, firstVisible: 9 }, false],
])('a row of three visible tiles, %s', (_, shrinking, expected) => {
  expect(isBeyondEnd({ ...shrinking, onScreen: 3 })).toBe(expected);
});
