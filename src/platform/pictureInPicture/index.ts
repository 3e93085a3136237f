import { pipWindow } from './pipWindow';
import type { PictureInPicture } from './types';

/**
 * The video component opens the picture-in-picture window and updates the window's only button by itself. So
 * `setPipPlayStatus` and `setIsAdPlaying` have nothing to do.
 */
export const pictureInPicture: PictureInPicture = {
  setPipFlag: pipWindow.setAllowed,
  setPipPlayStatus: () => {},
  setIsAdPlaying: () => {},
  stopPip: pipWindow.leave,
  onModeChange: pipWindow.onModeChange,
  onAction: pipWindow.onAction,
};
