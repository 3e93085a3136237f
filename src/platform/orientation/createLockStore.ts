import { createEmitter } from '../createEmitter';
import type { OrientationLock, OrientationService } from './types';

/**
 * Remembers the current lock, because the platforms don't report it. Nothing else sets locks, so the remembered lock is
 * always right.
 */
export function createLockStore(
  applyLock: (lock: OrientationLock) => void,
): Pick<OrientationService, 'lock' | 'getLocked' | 'onLocked'> {
  const lockChanged = createEmitter<OrientationLock>();
  let locked: OrientationLock | null = null;
  return {
    lock(lock) {
      applyLock(lock);
      locked = lock;
      lockChanged.emit(lock);
    },
    getLocked: () => locked,
    onLocked: lockChanged.subscribe,
  };
}
