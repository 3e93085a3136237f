export type OrientationName =
  'PORTRAIT' | 'PORTRAIT-UPSIDEDOWN' | 'LANDSCAPE-LEFT' | 'LANDSCAPE-RIGHT' | 'FACE-UP' | 'FACE-DOWN' | 'UNKNOWN';

/** "LANDSCAPE" lets the screen turn between its two landscape sides. */
export type OrientationLock = 'PORTRAIT' | 'LANDSCAPE' | 'LANDSCAPE-LEFT' | 'LANDSCAPE-RIGHT';

export interface OrientationService {
  lock(lock: OrientationLock): void;
  /** Returns the current lock, or null before the first one. */
  getLocked(): OrientationLock | null;
  /** Calls `listener` with each new lock. Returns a function that unsubscribes. */
  onLocked(listener: (lock: OrientationLock) => void): () => void;
  /**
   * Calls `listener` with the orientation in which the user holds the device, whatever the screen is locked to: once
   * soon after this call, then on each change. Returns a function that unsubscribes. Without any listener, the sensor
   * is off.
   */
  onDeviceOrientation(listener: (orientation: OrientationName) => void): () => void;
}
