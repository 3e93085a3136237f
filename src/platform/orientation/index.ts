import * as ScreenOrientation from 'expo-screen-orientation';
import { Accelerometer } from 'expo-sensors';
import { isIos } from '../os';
import { createLockStore } from './createLockStore';
import { orientationFromGravity } from './orientationFromGravity';
import type { OrientationLock, OrientationName, OrientationService } from './types';

export type { OrientationLock, OrientationName } from './types';

const LOCKS: Record<OrientationLock, ScreenOrientation.OrientationLock> = {
  PORTRAIT: ScreenOrientation.OrientationLock.PORTRAIT_UP,
  LANDSCAPE: ScreenOrientation.OrientationLock.LANDSCAPE,
  'LANDSCAPE-LEFT': ScreenOrientation.OrientationLock.LANDSCAPE_LEFT,
  'LANDSCAPE-RIGHT': ScreenOrientation.OrientationLock.LANDSCAPE_RIGHT,
};

/**
 * The time between two readings of the sensor: short enough to follow the user's hand, and long enough to save the
 * battery.
 */
const SAMPLE_MS = 250;

export const orientation: OrientationService = {
  // Errors are ignored: a device that refuses the lock, such as a tablet in split screen, keeps its orientation.
  ...createLockStore((lock) => void ScreenOrientation.lockAsync(LOCKS[lock]).catch(() => {})),

  // Uses the accelerometer, because the system only reports the orientation of the screen, which doesn't change while
  // it is locked.
  onDeviceOrientation(listener) {
    let last: OrientationName = 'UNKNOWN';
    // iOS reports the direction of gravity, Android the opposite direction.
    const downwards = isIos() ? 1 : -1;
    Accelerometer.setUpdateInterval(SAMPLE_MS);
    const subscription = Accelerometer.addListener(({ x, y, z }) => {
      const held = orientationFromGravity({ x: x * downwards, y: y * downwards, z: z * downwards }, last);
      if (held === last) return;
      last = held;
      listener(held);
    });
    return () => subscription.remove();
  },
};
