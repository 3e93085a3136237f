/** Calculates where the pages of a gallery are, and what a swipe does. These functions run on the UI thread. */

/**
 * Returns the position within one round of the pages, from 0 up to `count`. With three pages, the position 4 is the
 * same as 1.
 */
export function wrapPosition(position: number, count: number): number {
  'worklet';
  return ((position % count) + count) % count;
}

/**
 * Returns how many pages a page is away from the visible area: positive to the right, negative to the left. The pages
 * form a circle, so each page can come into view from both sides, and the shorter distance is returned. For example, if
 * the first of five pages is visible, the last one is at -1.
 */
export function distanceToWindow(index: number, position: number, count: number): number {
  'worklet';
  return wrapPosition(index - position + count / 2, count) - count / 2;
}

/** In points per second. A slower finger counts as resting, because no finger is quite still. */
const MIN_SWIPE_VELOCITY = 50;
/** How far a page must have moved to turn if the finger rests before it is lifted, as a share of the page's width. */
const MIN_SWIPE_FRACTION = 0.2;

/**
 * Returns 1 if a swipe leads to the next page, -1 for the previous one and 0 for none. `moved` (in pages) and `speed`
 * are positive towards the next page.
 */
export function getSwipeStep(moved: number, speed: number): number {
  'worklet';
  if (Math.abs(speed) < MIN_SWIPE_VELOCITY) return Math.abs(moved) >= MIN_SWIPE_FRACTION ? Math.sign(moved) : 0;
  // If the finger moves back just before it is lifted, the page doesn't turn.
  return Math.sign(speed) === Math.sign(moved) ? Math.sign(moved) : 0;
}
