import { orientation } from 'src/platform/orientation';
import { isTablet } from 'src/platform/screen/scaling';

export const lockToPortrait = () => orientation.lock('PORTRAIT');
/** Allows both landscape orientations. The screen turns with the device. */
export const lockToLandscape = () => orientation.lock('LANDSCAPE');
export const lockToLandscapeLeft = () => orientation.lock('LANDSCAPE-LEFT');
export const lockToLandscapeRight = () => orientation.lock('LANDSCAPE-RIGHT');

/** Outside of the player, tablets are in landscape and phones in portrait orientation. */
export const lockToDefaultOrientation = isTablet ? lockToLandscape : lockToPortrait;
