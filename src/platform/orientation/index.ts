import * as ScreenOrientation from 'expo-screen-orientation';
import { lockRecord } from './lockRecord';
import type { OrientationLock, OrientationName, OrientationService } from './types';

export type { OrientationLock, OrientationName } from './types';

const LOCKS: Record<OrientationLock, ScreenOrientation.OrientationLock> = {
  PORTRAIT: ScreenOrientation.OrientationLock.PORTRAIT_UP,
  LANDSCAPE: ScreenOrientation.OrientationLock.LANDSCAPE,
  'LANDSCAPE-LEFT': ScreenOrientation.OrientationLock.LANDSCAPE_LEFT,
  'LANDSCAPE-RIGHT': ScreenOrientation.OrientationLock.LANDSCAPE_RIGHT,
};

const NAMES: Record<ScreenOrientation.Orientation, OrientationName> = {
  [ScreenOrientation.Orientation.UNKNOWN]: 'UNKNOWN',
  [ScreenOrientation.Orientation.PORTRAIT_UP]: 'PORTRAIT',
  [ScreenOrientation.Orientation.PORTRAIT_DOWN]: 'PORTRAIT-UPSIDEDOWN',
  [ScreenOrientation.Orientation.LANDSCAPE_LEFT]: 'LANDSCAPE-LEFT',
  [ScreenOrientation.Orientation.LANDSCAPE_RIGHT]: 'LANDSCAPE-RIGHT',
};

export const orientation: OrientationService = {
  // A device that refuses a lock, such as a tablet beside another app, keeps the orientation it has.
  ...lockRecord((lock) => void ScreenOrientation.lockAsync(LOCKS[lock]).catch(() => {})),

  getDeviceOrientation: async () => NAMES[await ScreenOrientation.getOrientationAsync()],

  onDeviceOrientation(listener) {
    const subscription = ScreenOrientation.addOrientationChangeListener(({ orientationInfo }) =>
      listener(NAMES[orientationInfo.orientation]),
    );
    return () => subscription.remove();
  },
};
