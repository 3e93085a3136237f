import { createLockStore } from './createLockStore';
import type { OrientationService } from './types';

export type { OrientationLock, OrientationName } from './types';

const landscape = globalThis.matchMedia?.('(orientation: landscape)');
const currentOrientation = () => (landscape?.matches ? 'LANDSCAPE-LEFT' : 'PORTRAIT');

export const orientation: OrientationService = {
  // A page can't rotate its window, so the lock is only remembered.
  ...createLockStore(() => {}),

  onDeviceOrientation(listener) {
    const report = () => listener(currentOrientation());
    const first = setTimeout(report, 0);
    landscape?.addEventListener('change', report);
    return () => {
      clearTimeout(first);
      landscape?.removeEventListener('change', report);
    };
  },
};
