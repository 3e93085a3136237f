/*
 * Checks the CSS text that comes out for lines of different direction, length and aspect ratio.
 */
import { gradientAlongLine } from './gradientAlongLine';

const colors = ['red', 'lime', 'blue'];

// In the last row, the line runs 0.5 × 4/3 to the right and 0.5 down, which is 126.87 degrees
// clockwise from upwards. It ends in the middle of the view, so blue lies at 50%.
test.each([
  ['runs down in even steps', {}, '180deg, red 0%, lime 50%, blue 100%'],
  ['has its colours at the given locations', { locations: [0, 0.8, 0.9] }, '180deg, red 0%, lime 80%, blue 90%'],
  ['runs to the left', { start: { x: 1, y: 0 }, end: { x: 0, y: 0 } }, '270deg, red 0%, lime 50%, blue 100%'],
  ['runs to the right', { start: { x: 0, y: 0 }, end: { x: 1, y: 0 } }, '90deg, red 0%, lime 50%, blue 100%'],
  [
    'runs up, whatever the view’s aspect ratio',
    { start: { x: 0, y: 1 }, end: { x: 0, y: 0 }, aspectRatio: 3 },
    '0deg, red 0%, lime 50%, blue 100%',
  ],
  [
    'begins and ends inside the view',
    { start: { x: 0, y: 0.2 }, end: { x: 0, y: 0.6 } },
    '180deg, red 20%, lime 40%, blue 60%',
  ],
  [
    'runs diagonally, depending on the view’s aspect ratio',
    { start: { x: 0, y: 0 }, end: { x: 0.5, y: 0.5 }, aspectRatio: 4 / 3 },
    '126.87deg, red 0%, lime 25%, blue 50%',
  ],
])('a gradient %s', (_what, line, expected) => {
  expect(gradientAlongLine({ colors, ...line })).toBe(expected);
});
