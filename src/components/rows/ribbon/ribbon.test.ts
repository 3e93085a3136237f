import { calculateSnapOffsets } from './calculateSnapOffsets';
import { isBeyondEnd } from './isBeyondEnd';

test('a row comes to rest at the start of each tile', () => {
  expect(calculateSnapOffsets(['a', 'b', 'c'], { width: 104, marginRight: 8 })).toEqual([112, 224, 336]);
  expect(calculateSnapOffsets([], { width: 104 })).toEqual([]);
});

test.each([
  ['at its end, and one tile less', { before: 10, now: 9, firstVisible: 6 }, true],
  ['further in front', { before: 10, now: 9, firstVisible: 5 }, false],
  ['at its end, and one tile more', { before: 10, now: 11, firstVisible: 9 }, false],
])('a row of three visible tiles, %s', (_, shrinking, expected) => {
  expect(isBeyondEnd({ ...shrinking, onScreen: 3 })).toBe(expected);
});
