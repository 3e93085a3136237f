export type OrientationName =
  'PORTRAIT' | 'PORTRAIT-UPSIDEDOWN' | 'LANDSCAPE-LEFT' | 'LANDSCAPE-RIGHT' | 'FACE-UP' | 'FACE-DOWN' | 'UNKNOWN';

/** "LANDSCAPE" lets the screen turn between its two landscape sides. */
export type OrientationLock = 'PORTRAIT' | 'LANDSCAPE' | 'LANDSCAPE-LEFT' | 'LANDSCAPE-RIGHT';

export interface OrientationService {
  lock(lock: OrientationLock): void;
  /** The current lock, none before the first one. */
  getLocked(): OrientationLock | null;
  /** Calls `listener` with each new lock; the result ends that. */
  onLocked(listener: (lock: OrientationLock) => void): () => void;
  /**
   * Calls `listener` with how the device is held, whatever the screen is locked to: soon after the call, then on each
   * change. The result ends that, and with the last listener the sensor rests.
   */
  onDeviceOrientation(listener: (orientation: OrientationName) => void): () => void;
}
