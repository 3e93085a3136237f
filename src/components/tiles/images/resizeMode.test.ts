import { checkResizeModeForPortrait, getNumberWithFixedDecimalWithoutRounding } from './resizeMode';

test.each([
  [2 / 3, 2, '0.66'],
  [-1.999, 1, '-1.9'],
  [3, 2, '3'],
  [Number.NaN, 2, undefined],
])('%d is cut after %i decimals', (value, decimals, text) => {
  expect(getNumberWithFixedDecimalWithoutRounding(value, decimals)).toBe(text);
});

test.each([
  [1000, 1500, undefined],
  [1000, 1400, 'cover'],
  [1600, 900, 'cover'],
])('the resize mode of a picture of %i by %i', (width, height, mode) => {
  let set: string | undefined;
  checkResizeModeForPortrait(width, height, (chosen) => {
    set = chosen;
  });
  expect(set).toBe(mode);
});
