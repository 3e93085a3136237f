import { appState } from '../appState';
import { listeners } from '../listeners';

/** The states and numbers of `PIP_MODE_CHANGE`. */
const OPENED = 0;
const RESTORED = 1;
const CLOSED = 2;

/** A window that returns to full size brings the app to the front; one that the user closed leaves it where it was. */
const RETURN_MS = 500;

const modeChanged = listeners<number>();
const permissionChanged = listeners<boolean>();
let isAllowed = true;
let leave: (() => void) | undefined;

/** Where the player, which speaks of one small window, meets the video component, which opens and closes it. */
export const videoWindow = {
  onModeChange: modeChanged.add,
  setAllowed(allowed: boolean) {
    isAllowed = allowed;
    permissionChanged.tell(allowed);
  },
  isAllowed: () => isAllowed,
  onPermissionChange: (listener: () => void) => permissionChanged.add(listener),

  tellActive(isActive: boolean, exit: () => void) {
    leave = isActive ? exit : undefined;
    if (isActive) {
      modeChanged.tell(OPENED);
    } else {
      setTimeout(() => modeChanged.tell(appState.current() === 'active' ? RESTORED : CLOSED), RETURN_MS);
    }
  },
  leave: () => leave?.(),
};
