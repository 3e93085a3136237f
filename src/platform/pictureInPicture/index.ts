import type { PictureInPicture } from './types';
import { videoWindow } from './videoWindow';

/**
 * The video component opens the small window and draws its only button, which pauses and plays. `setPipPlayStatus` does
 * nothing, because the component knows whether the video plays. `setIsAdPlaying` does nothing, because the window has
 * no seek buttons.
 */
export const pictureInPicture: PictureInPicture = {
  setPipFlag: videoWindow.setAllowed,
  setPipPlayStatus: () => {},
  setIsAdPlaying: () => {},
  stopPip: videoWindow.leave,
  onModeChange: videoWindow.onModeChange,
  onAction: videoWindow.onAction,
};
