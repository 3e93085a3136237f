import { nextStop } from './nextStop';

const stops = [0, 100, 200, 300, 400];

test.each([
  ['a notch goes on to the next item', 30, 0, true, 100],
  ['a notch back goes on to the one before', 170, 200, false, 100],
  ['a notch that the row has swallowed counts too', 100, 100, true, 200],
  ['a notch on the way to an item leads past it', 60, 100, true, 200],
  ['a long push is not taken back', 310, 0, true, 400],
  ['a push that ends at an item stays there', 199.6, 0, true, 200],
  ['the last item has none after it', 400, 400, true, undefined],
  ['the first item has none before it', 0, 0, false, undefined],
])('%s', (_, left, from, isForward, expected) => {
  expect(nextStop(stops, left, { from, isForward })).toBe(expected);
});
