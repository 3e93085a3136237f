import { calculateSnapOffsets } from './calculateSnapOffsets';
import { isScrolledPastEnd } from './isScrolledPastEnd';

test('a row stops at the start of each tile', () => {
  expect(calculateSnapOffsets(['a', 'b', 'c'], { width: 104, marginRight: 8 })).toEqual([112, 224, 336]);
  expect(calculateSnapOffsets([], { width: 104 })).toEqual([]);
});

test('a top ten stops at the start of each tile, although the tenth tile is wider', () => {
  const stops = calculateSnapOffsets(Array(11).fill('film'), { width: 104, marginRight: 8 }, true);
  expect([stops[0], stops[8], stops[9]]).toEqual([172, 9 * 172, 9 * 172 + 232]);
});

test.each([
  ['scrolled to the end, one tile removed', { before: 10, now: 9, firstVisible: 6 }, true],
  ['not near the end, one tile removed', { before: 10, now: 9, firstVisible: 5 }, false],
  ['scrolled to the end, one tile added', { before: 10, now: 11, firstVisible: 9 }, false],
])('whether a row of three visible tiles must scroll back: %s', (_, shrinking, expected) => {
  expect(isScrolledPastEnd({ ...shrinking, onScreen: 3 })).toBe(expected);
});
