import type { PictureInPicture } from './types';
import { videoWindow } from './videoWindow';

/**
 * The video component opens the small window and draws its only button, which pauses and plays. It knows by itself
 * whether the video plays, so `setPipPlayStatus` and `setIsAdPlaying` do nothing.
 */
export const pictureInPicture: PictureInPicture = {
  setPipFlag: videoWindow.setAllowed,
  setPipPlayStatus: () => {},
  setIsAdPlaying: () => {},
  stopPip: videoWindow.leave,
  onModeChange: videoWindow.onModeChange,
  onAction: videoWindow.onAction,
};
