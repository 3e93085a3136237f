import type { PictureInPicture } from './types';
import { videoWindow } from './videoWindow';

/** The window belongs to the video component, which draws its buttons and answers them by itself. */
export const pictureInPicture: PictureInPicture = {
  setPipFlag: videoWindow.setAllowed,
  setPipPlayStatus: () => {},
  setIsAdPlaying: () => {},
  stopPip: videoWindow.leave,
  onModeChange: videoWindow.onModeChange,
  onAction: () => () => {},
};
