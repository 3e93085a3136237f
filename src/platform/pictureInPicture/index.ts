import type { PictureInPicture } from './types';
import { videoWindow } from './videoWindow';

/** The window belongs to the video component, which draws its one button, to pause and to play. */
export const pictureInPicture: PictureInPicture = {
  setPipFlag: videoWindow.setAllowed,
  setPipPlayStatus: () => {},
  setIsAdPlaying: () => {},
  stopPip: videoWindow.leave,
  onModeChange: videoWindow.onModeChange,
  onAction: videoWindow.onAction,
};
