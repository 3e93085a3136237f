import { useEffect, useSyncExternalStore } from 'react';
import { orientation } from 'src/platform/orientation';
import { isTablet } from 'src/platform/screen/scaling';
import { ORIENTATION, orientationOf } from './orientationNames';

const DEFAULT_LOCK = isTablet ? ORIENTATION.LANDSCAPE_LEFT : ORIENTATION.PORTRAIT;

function getLocked() {
  const locked = orientation.getLocked();
  return locked ? orientationOf(locked) : DEFAULT_LOCK;
}

/** The orientation that the screen is locked to. Nothing in the client calls this hook. */
export const useLockedOrientation = (): ORIENTATION => useSyncExternalStore(orientation.onLocked, getLocked);

/**
 * Calls back with the physical orientation of the device, at first and after each change. Pass a stable callback,
 * because each new one subscribes again.
 */
export function useDeviceOrientationEffect(callback: (held: ORIENTATION) => void) {
  useEffect(() => orientation.onDeviceOrientation((held) => callback(orientationOf(held))), [callback]);
}
