import { useEffect, useSyncExternalStore } from 'react';
import { orientation } from 'src/platform/orientation';
import { isTablet } from 'src/platform/screen/scaling';
import { ORIENTATION, orientationOf } from './orientationNames';

const DEFAULT_LOCK = isTablet ? ORIENTATION.LANDSCAPE_LEFT : ORIENTATION.PORTRAIT;

function getLocked() {
  const locked = orientation.getLocked();
  return locked ? orientationOf(locked) : DEFAULT_LOCK;
}

/** What the screen is locked to. */
export const useLockedOrientation = (): ORIENTATION => useSyncExternalStore(orientation.onLocked, getLocked);

/** Tells how the device is held, at first and on each change. Pass a stable callback: a new one starts anew. */
export function useDeviceOrientationEffect(callback: (held: ORIENTATION) => void) {
  useEffect(() => orientation.onDeviceOrientation((held) => callback(orientationOf(held))), [callback]);
}
