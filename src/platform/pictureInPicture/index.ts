import { pipWindow } from './pipWindow';
import type { PictureInPicture } from './types';

/**
 * The video component opens the small window and draws its only button, which pauses and plays. `setPipPlayStatus` does
 * nothing, because the component knows whether the video plays. `setIsAdPlaying` does nothing, because the window has
 * no seek buttons.
 */
export const pictureInPicture: PictureInPicture = {
  setPipFlag: pipWindow.setAllowed,
  setPipPlayStatus: () => {},
  setIsAdPlaying: () => {},
  stopPip: pipWindow.leave,
  onModeChange: pipWindow.onModeChange,
  onAction: pipWindow.onAction,
};
