import { cellsInRange, clampOffset, dragAxis, offsetToReveal, renderedRange } from './gridRules';
import { recycledSlots } from './recycledSlots';

test('the grid stops where its content ends', () => {
  expect([-5, 100, 900].map((offset) => clampOffset(offset, 1000, 300))).toEqual([0, 100, 700]);
  expect(clampOffset(50, 200, 300)).toBe(0);
});

test('a focused cell is scrolled into view, and one that is visible already moves nothing', () => {
  const shown = (start: number, length: number) => offsetToReveal(100, 300, start, length);
  expect([shown(0, 50), shown(500, 50), shown(500, 900), shown(50, 100)]).toEqual([-80, 330, 420, 100]);
});

test('a straight drag moves the grid along one axis, a slanting one along both', () => {
  expect([dragAxis(20, -4), dragAxis(3, 20), dragAxis(-20, 15)]).toEqual(['x', 'y', 'both']);
});

test('the rendered range covers the visible part and the space around it, and changes in steps', () => {
  const ranges = [500, 519, 521].map((offset) => renderedRange(offset, 800, 250, 50));
  expect(ranges).toEqual([
    { start: 250, end: 1550 },
    { start: 250, end: 1600 },
    { start: 250, end: 1600 },
  ]);
});

test('finds the cells that overlap a range, however long they are', () => {
  const cells = [0, 100, 110, 400].map((x, index, all) => ({ x, width: (all[index + 1] ?? 500) - x }));
  expect(cellsInRange(cells, { start: 100, end: 110 })).toEqual({ first: 1, last: 1 });
  expect(cellsInRange(cells, { start: 200, end: 300 })).toEqual({ first: 2, last: 2 });
  expect(cellsInRange(cells, { start: -100, end: 900 })).toEqual({ first: 0, last: 3 });
  expect(cellsInRange(cells, { start: 500, end: 900 })).toBeUndefined();
});

test('new items reuse the slots of items that have left', () => {
  const before = recycledSlots(new Map(), 0, 3);
  const after = recycledSlots(before, 2, 5);
  expect([after.get(2), after.get(3)]).toEqual([before.get(2), before.get(3)]);
  expect([after.get(4), after.get(5)].sort()).toEqual([before.get(0), before.get(1)].sort());
  const shrunk = recycledSlots(after, 5, 5);
  const grown = recycledSlots(shrunk, 3, 8);
  expect(new Set(grown.values()).size).toBe(6);
});
