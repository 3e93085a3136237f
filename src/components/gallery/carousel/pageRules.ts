/** Where the pages of a gallery are, and what a finger does to them. These run on the UI thread. */

/** The place among `count` pages of a position that goes on counting, round after round: 0 up to `count`. */
export function withinRound(position: number, count: number): number {
  'worklet';
  return ((position % count) + count) % count;
}

/**
 * How many pages a page is to the right of the window, less than 0 to its left. In a round each page has two ways to the
 * window, and stands on the shorter one: so two pages are enough for one.
 */
export function distanceToWindow(index: number, position: number, count: number): number {
  'worklet';
  return withinRound(index - position + count / 2, count) - count / 2;
}

/** Points a second. No finger is quite still. */
const RESTING_SPEED = 50;
/** A finger that has come to rest turns the page when it has gone this share of it. */
const RESTED_SHARE = 0.2;

/** The page that a swipe leads to: 1 for the next, -1 for the one before. So are the signs of the way, in pages, and speed. */
export function stepOfSwipe(moved: number, speed: number): number {
  'worklet';
  if (Math.abs(speed) < RESTING_SPEED) return Math.abs(moved) >= RESTED_SHARE ? Math.sign(moved) : 0;
  // A finger that goes back has changed its mind.
  return Math.sign(speed) === Math.sign(moved) ? Math.sign(moved) : 0;
}
