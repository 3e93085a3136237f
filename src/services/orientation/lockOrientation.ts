import { orientation } from 'src/platform/orientation';
import { isTablet } from 'src/platform/screen/scaling';

export const lockToPortrait = () => orientation.lock('PORTRAIT');
/** Either landscape side, as the device turns. */
export const lockToLandscape = () => orientation.lock('LANDSCAPE');
export const lockToLandscapeLeft = () => orientation.lock('LANDSCAPE-LEFT');
export const lockToLandscapeRight = () => orientation.lock('LANDSCAPE-RIGHT');

/** Outside the player a tablet lies and a phone stands. */
export const lockToDefaultOrientation = isTablet ? lockToLandscape : lockToPortrait;
