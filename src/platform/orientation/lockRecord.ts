import type { OrientationLock, OrientationService } from './types';

/** The platforms do not tell which lock is on: the client, the only one to lock, remembers it. */
export function lockRecord(
  applyLock: (lock: OrientationLock) => void,
): Pick<OrientationService, 'lock' | 'getLocked' | 'onLocked'> {
  const listeners = new Set<(lock: OrientationLock) => void>();
  let locked: OrientationLock | null = null;
  return {
    lock(lock) {
      applyLock(lock);
      locked = lock;
      for (const listener of listeners) listener(lock);
    },
    getLocked: () => locked,
    onLocked(listener) {
      listeners.add(listener);
      return () => {
        listeners.delete(listener);
      };
    },
  };
}
