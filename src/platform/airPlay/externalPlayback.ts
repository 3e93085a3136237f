import { createEmitter } from '../createEmitter';

const changed = createEmitter<boolean>();
let isActive = false;

/** Whether the video plays on another screen through AirPlay. The video component reports it with `setActive`. */
export const externalPlayback = {
  isActive: () => isActive,
  subscribe: changed.subscribe,
  setActive(active: boolean) {
    if (active === isActive) return;
    isActive = active;
    changed.emit(active);
  },
};
