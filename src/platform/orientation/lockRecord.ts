import { listeners } from '../listeners';
import type { OrientationLock, OrientationService } from './types';

/** The platforms do not tell which lock is on: the client, the only one to lock, remembers it. */
export function lockRecord(
  applyLock: (lock: OrientationLock) => void,
): Pick<OrientationService, 'lock' | 'getLocked' | 'onLocked'> {
  const lockChanged = listeners<OrientationLock>();
  let locked: OrientationLock | null = null;
  return {
    lock(lock) {
      applyLock(lock);
      locked = lock;
      lockChanged.tell(lock);
    },
    getLocked: () => locked,
    onLocked: lockChanged.add,
  };
}
