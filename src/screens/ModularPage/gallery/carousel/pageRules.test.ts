import { distanceToWindow, getSwipeStep } from './pageRules';

test.each([
  { count: 1, position: 0, places: [0] },
  { count: 2, position: 0.25, places: [-0.25, 0.75] },
  { count: 2, position: -0.25, places: [0.25, -0.75] },
  { count: 5, position: 0, places: [0, 1, 2, -2, -1] },
  { count: 5, position: 4.5, places: [0.5, 1.5, -2.5, -1.5, -0.5] },
  { count: 5, position: -1, places: [1, 2, -2, -1, 0] },
])(
  'at position $position of $count pages, each page is on its nearer side of the window',
  ({ count, position, places }) => {
    expect(places.map((_, index) => distanceToWindow(index, position, count))).toEqual(places);
  },
);

test.each([
  ['a flick turns to the next page', 0.1, 800, 1],
  ['a flick back turns to the previous page', -0.1, -800, -1],
  ['a finger that moves back before it lets go turns no page', 0.4, -300, 0],
  ['a slow finger turns the page if it has moved it far enough', 0.3, -10, 1],
  ['a finger that has hardly moved turns no page', -0.1, 0, 0],
])('%s', (_, moved, speed, step) => {
  expect(getSwipeStep(moved, speed)).toBe(step);
});
