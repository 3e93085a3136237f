import { isTablet, portraitAspectRatio, screenWidth, widthPercentageToDP } from 'src/platform/screen/scaling';

/** The space above the picture on phones, where the header lies. */
export const PICTURE_TOP = 70;
const PICTURE_SIDE = 35;

export const pictureWidth = screenWidth - 2 * PICTURE_SIDE;
export const pictureHeight = pictureWidth / portraitAspectRatio;

export const carouselHeight = isTablet ? widthPercentageToDP(540) : pictureHeight + PICTURE_TOP;

export const LOGO_HEIGHT = 20;
export const LOGO_MAX_WIDTH = widthPercentageToDP(100);

/** How far a finger must move sideways to turn the gallery. Any other movement scrolls the page. */
export const SWIPE_START = 15;
