import type { OrientationName } from './types';

/**
 * The direction of gravity, in units of the earth's gravity along the device's axes: x points to its right side, y to
 * its top, and z out of its screen.
 */
export interface Pull {
  x: number;
  y: number;
  z: number;
}

/** Above this value, the device is less than about 30 degrees from lying flat. */
const FLAT = 0.87;
/**
 * Near the diagonal between two orientations, the device keeps the last one. It would otherwise switch back and forth.
 */
const CLEAR_LEAD = 0.2;

/** Returns how the device is held, from the direction of gravity. */
export function heldOrientation({ x, y, z }: Pull, last: OrientationName): OrientationName {
  if (Math.abs(z) > FLAT) return z < 0 ? 'FACE-UP' : 'FACE-DOWN';
  const lead = Math.abs(y) - Math.abs(x);
  if (Math.abs(lead) < CLEAR_LEAD) return last;
  if (lead > 0) return y < 0 ? 'PORTRAIT' : 'PORTRAIT-UPSIDEDOWN';
  return x < 0 ? 'LANDSCAPE-LEFT' : 'LANDSCAPE-RIGHT';
}
