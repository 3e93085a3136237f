import { distanceToWindow, stepOfSwipe } from './pageRules';

test.each([
  { count: 1, position: 0, places: [0] },
  { count: 2, position: 0.25, places: [-0.25, 0.75] },
  { count: 2, position: -0.25, places: [0.25, -0.75] },
  { count: 5, position: 0, places: [0, 1, 2, -2, -1] },
  { count: 5, position: 4.5, places: [0.5, 1.5, -2.5, -1.5, -0.5] },
  { count: 5, position: -1, places: [1, 2, -2, -1, 0] },
])('at $position of $count pages each stands on its shorter way to the window', ({ count, position, places }) => {
  expect(places.map((_, index) => distanceToWindow(index, position, count))).toEqual(places);
});

test.each([
  ['a flick', 0.1, 800, 1],
  ['a flick back', -0.1, -800, -1],
  ['a finger that changes its mind', 0.4, -300, 0],
  ['a finger that rests before it lets go', 0.3, -10, 1],
  ['a finger that has hardly moved', -0.1, 0, 0],
])('%s', (_, moved, speed, step) => {
  expect(stepOfSwipe(moved, speed)).toBe(step);
});
