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
  getDeviceOrientation(): Promise<OrientationName>;
  /** Calls `listener` with each orientation that the device is turned to; the result ends that. */
  onDeviceOrientation(listener: (orientation: OrientationName) => void): () => void;
}
