import type { PictureInPicture } from './types';

/** Does nothing, because the client offers picture-in-picture only on phones. */
export const pictureInPicture: PictureInPicture = {
  setPipFlag: () => {},
  setPipPlayStatus: () => {},
  setIsAdPlaying: () => {},
  stopPip: () => {},
  onModeChange: () => () => {},
  onAction: () => () => {},
};
