import { nextSnapOffset } from './nextSnapOffset';

const offsets = [0, 100, 200, 300, 400];

test.each([
  ['one notch of the wheel scrolls to the next item', 30, 0, true, 100],
  ['one notch back scrolls to the previous item', 170, 200, false, 100],
  ['one notch counts even if the row has not moved', 100, 100, true, 200],
  ['one notch on the way to an item scrolls to the item after it', 60, 100, true, 200],
  ['the row never scrolls back after a long push', 310, 0, true, 400],
  ['a push that ends at an item stays there', 199.6, 0, true, 200],
  ['the last item has none after it', 400, 400, true, undefined],
  ['the first item has none before it', 0, 0, false, undefined],
])('%s', (_, left, from, isForward, expected) => {
  expect(nextSnapOffset(offsets, left, { from, isForward })).toBe(expected);
});
