import type { PictureInPicture } from './types';

/** Browsers offer picture-in-picture in their own video controls, which the player doesn't show. */
export const pictureInPicture: PictureInPicture = {
  setPipFlag: () => {},
  setPipPlayStatus: () => {},
  setIsAdPlaying: () => {},
  stopPip: () => {},
  onModeChange: () => () => {},
  onAction: () => () => {},
};
