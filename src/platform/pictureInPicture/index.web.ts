import type { PictureInPicture } from './types';

/** A browser opens its small window from its own controls, which the player does not show. */
export const pictureInPicture: PictureInPicture = {
  setPipFlag: () => {},
  setPipPlayStatus: () => {},
  setIsAdPlaying: () => {},
  stopPip: () => {},
  onModeChange: () => () => {},
  onAction: () => () => {},
};
