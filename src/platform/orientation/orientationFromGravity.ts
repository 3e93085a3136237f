import type { OrientationName } from './types';

/**
 * The direction of gravity, in units of the earth's gravity along the device's axes: x points to its right side, y to
 * its top, and z out of its screen.
 */
export interface Gravity {
  x: number;
  y: number;
  z: number;
}

/** If `z` is further from 0 than this, the device is tilted by less than about 30 degrees, and counts as lying flat. */
const FLAT = 0.87;
/**
 * The orientation only changes if the sizes of `x` and `y` differ by at least this much. If they differ by less, the
 * device is held almost diagonally, and the orientation would switch back and forth.
 */
const HYSTERESIS = 0.2;

/** Returns how the device is held, from the direction of gravity. */
export function orientationFromGravity({ x, y, z }: Gravity, last: OrientationName): OrientationName {
  if (Math.abs(z) > FLAT) return z < 0 ? 'FACE-UP' : 'FACE-DOWN';
  const lead = Math.abs(y) - Math.abs(x);
  if (Math.abs(lead) < HYSTERESIS) return last;
  if (lead > 0) return y < 0 ? 'PORTRAIT' : 'PORTRAIT-UPSIDEDOWN';
  return x < 0 ? 'LANDSCAPE-LEFT' : 'LANDSCAPE-RIGHT';
}
