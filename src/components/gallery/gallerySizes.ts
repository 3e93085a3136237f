import { isTablet, portraitAspectRatio, screenWidth, widthPercentageToDP } from 'src/platform/screen/scaling';

/** On phones the picture leaves free what the header covers, and half as much at each side. */
export const PICTURE_TOP = 70;
const PICTURE_SIDE = 35;

export const pictureWidth = screenWidth - 2 * PICTURE_SIDE;
export const pictureHeight = pictureWidth / portraitAspectRatio;

export const carouselHeight = isTablet ? widthPercentageToDP(540) : pictureHeight + PICTURE_TOP;

export const LOGO_HEIGHT = 20;
export const LOGO_MAX_WIDTH = widthPercentageToDP(100);

/** A page scrolls on when a finger moves up or down: the gallery only takes what goes so far sideways. */
export const SWIPE_START = 15;
