import { listeners } from '../listeners';

const changed = listeners<boolean>();
let isActive = false;

/** Whether the video plays on another screen through AirPlay. The video component reports it with `tell`. */
export const externalPlayback = {
  isActive: () => isActive,
  subscribe: changed.add,
  tell(active: boolean) {
    if (active === isActive) return;
    isActive = active;
    changed.tell(active);
  },
};
