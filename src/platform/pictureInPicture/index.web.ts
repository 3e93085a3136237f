import type { PictureInPicture } from './types';

/** Does nothing. Browsers offer picture-in-picture only in their own video controls, which the player doesn't show. */
export const pictureInPicture: PictureInPicture = {
  setPipFlag: () => {},
  setPipPlayStatus: () => {},
  setIsAdPlaying: () => {},
  stopPip: () => {},
  onModeChange: () => () => {},
  onAction: () => () => {},
};
