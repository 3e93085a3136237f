import { clampToBand, positionOfValue, valueAtPosition } from './sliderTrack';

const track = { min: 1800, max: 3600, step: 1, width: 300, leftInset: 30, rightInset: 50 };

test('the part of the track between the insets covers all values from the lowest to the highest', () => {
  expect([0, 100, 299].map((position) => clampToBand(position, track))).toEqual([30, 100, 250]);
  expect([0, 30, 140, 250, 300].map((position) => valueAtPosition(position, track))).toEqual([
    1800, 1800, 2700, 3600, 3600,
  ]);
  expect([0, 1800, 2700, 3600, 9999].map((value) => positionOfValue(value, track))).toEqual([30, 30, 140, 250, 250]);
});

test('values are whole steps, but the right end gives the exact maximum', () => {
  const film = { ...track, min: 0, max: 99.4, leftInset: 0, rightInset: 0 };
  expect(valueAtPosition(151, film)).toBe(50);
  expect(valueAtPosition(300, film)).toBe(99.4);
});

test('an empty range and a track without a layout give the beginning', () => {
  expect(positionOfValue(5, { ...track, min: 0, max: 0 })).toBe(30);
  expect(valueAtPosition(5, { ...track, width: 0, leftInset: 0, rightInset: 0 })).toBe(1800);
});
