import type { OrientationName } from './types';

/** In units of the earth's gravity, along the device's axes: x to its right side, y to its top, z out of its screen. */
export interface Pull {
  x: number;
  y: number;
  z: number;
}

/** Flatter than some 30 degrees, a device neither stands nor lies on a side. */
const FLAT = 0.87;
/** Between two sides the device keeps the last one, or it would flicker. */
const CLEAR_LEAD = 0.2;

/** How a device is held, from where down is. */
export function heldOrientation({ x, y, z }: Pull, last: OrientationName): OrientationName {
  if (Math.abs(z) > FLAT) return z < 0 ? 'FACE-UP' : 'FACE-DOWN';
  const lead = Math.abs(y) - Math.abs(x);
  if (Math.abs(lead) < CLEAR_LEAD) return last;
  if (lead > 0) return y < 0 ? 'PORTRAIT' : 'PORTRAIT-UPSIDEDOWN';
  return x < 0 ? 'LANDSCAPE-LEFT' : 'LANDSCAPE-RIGHT';
}
