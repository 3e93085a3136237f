import * as ScreenOrientation from 'expo-screen-orientation';
import { Accelerometer } from 'expo-sensors';
import { isIos } from '../os';
import { heldOrientation } from './heldOrientation';
import { lockRecord } from './lockRecord';
import type { OrientationLock, OrientationName, OrientationService } from './types';

export type { OrientationLock, OrientationName } from './types';

const LOCKS: Record<OrientationLock, ScreenOrientation.OrientationLock> = {
  PORTRAIT: ScreenOrientation.OrientationLock.PORTRAIT_UP,
  LANDSCAPE: ScreenOrientation.OrientationLock.LANDSCAPE,
  'LANDSCAPE-LEFT': ScreenOrientation.OrientationLock.LANDSCAPE_LEFT,
  'LANDSCAPE-RIGHT': ScreenOrientation.OrientationLock.LANDSCAPE_RIGHT,
};

/** Often enough to follow a hand, and seldom enough for the battery. */
const SAMPLE_MS = 250;

export const orientation: OrientationService = {
  // A device that refuses a lock, such as a tablet beside another app, keeps the orientation it has.
  ...lockRecord((lock) => void ScreenOrientation.lockAsync(LOCKS[lock]).catch(() => {})),

  // The system tells how the screen is turned, which a lock keeps as it is: only the sensor knows the device itself.
  onDeviceOrientation(listener) {
    let last: OrientationName = 'UNKNOWN';
    // iOS measures the pull downwards, Android the push that withstands it.
    const downwards = isIos() ? 1 : -1;
    Accelerometer.setUpdateInterval(SAMPLE_MS);
    const subscription = Accelerometer.addListener(({ x, y, z }) => {
      const held = heldOrientation({ x: x * downwards, y: y * downwards, z: z * downwards }, last);
      if (held === last) return;
      last = held;
      listener(held);
    });
    return () => subscription.remove();
  },
};
