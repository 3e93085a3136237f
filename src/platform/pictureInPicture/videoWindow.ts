import { listeners } from '../listeners';
import type { WindowState } from './windowAfter';

/** The number of each mode in `PiPState`. `PLAY_STATUS` is the number of the play button in `PiPActions`. */
const MODES: Record<WindowState['mode'], number> = { open: 0, restored: 1, closed: 2 };
const PLAY_STATUS = 0;

const modeChanged = listeners<number>();
const buttonPressed = listeners<number>();
const permissionChanged = listeners<boolean>();
const leavingAsked = listeners<void>();
let isAllowed = true;

/** Connects the player's controls with the video component, which opens and closes the small window. */
export const videoWindow = {
  setAllowed(allowed: boolean) {
    isAllowed = allowed;
    permissionChanged.tell(allowed);
  },
  isAllowed: () => isAllowed,
  onPermissionChange: (listener: () => void) => permissionChanged.add(listener),

  tellMode: (mode: WindowState['mode']) => modeChanged.tell(MODES[mode]),
  onModeChange: modeChanged.add,

  tellPlayPressed: () => buttonPressed.tell(PLAY_STATUS),
  onAction: buttonPressed.add,

  leave: () => leavingAsked.tell(),
  onLeave: leavingAsked.add,
};
