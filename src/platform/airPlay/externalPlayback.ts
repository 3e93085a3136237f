import { listeners } from '../listeners';

const changed = listeners<boolean>();
let isActive = false;

/** Whether the video plays on another screen, as the video component tells it. */
export const externalPlayback = {
  isActive: () => isActive,
  subscribe: changed.add,
  tell(active: boolean) {
    if (active === isActive) return;
    isActive = active;
    changed.tell(active);
  },
};
