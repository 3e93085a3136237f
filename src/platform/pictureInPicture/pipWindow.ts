import { createEmitter } from '../createEmitter';
import type { PipWindowState } from './pipReducer';

/** The number of each mode in `PiPState`. `PLAY_STATUS` is the number of the play button in `PiPActions`. */
const MODES: Record<PipWindowState['mode'], number> = { open: 0, restored: 1, closed: 2 };
const PLAY_STATUS = 0;

const modeChanged = createEmitter<number>();
const buttonPressed = createEmitter<number>();
const permissionChanged = createEmitter<boolean>();
const exitRequested = createEmitter<void>();
let isAllowed = true;

/** Connects the player's controls with the video component, which opens and closes the picture-in-picture window. */
export const pipWindow = {
  setAllowed(allowed: boolean) {
    isAllowed = allowed;
    permissionChanged.emit(allowed);
  },
  isAllowed: () => isAllowed,
  onPermissionChange: (listener: () => void) => permissionChanged.subscribe(listener),

  emitMode: (mode: PipWindowState['mode']) => modeChanged.emit(MODES[mode]),
  onModeChange: modeChanged.subscribe,

  emitPlayPressed: () => buttonPressed.emit(PLAY_STATUS),
  onAction: buttonPressed.subscribe,

  leave: () => exitRequested.emit(),
  onLeave: exitRequested.subscribe,
};
