import { BOTTOM_TAB_BAR_HEIGHT } from 'src/components/banner/tabBarStyles';
import {
  isTablet,
  portraitAspectRatio,
  screenHeight,
  screenWidth,
  widthPercentageToDP,
} from 'src/platform/screen/scaling';

/** The space above the picture on phones, where the header lies. */
export const PICTURE_TOP = 70;
const PICTURE_SIDE = 35;

export const pictureWidth = screenWidth - 2 * PICTURE_SIDE;
export const pictureHeight = pictureWidth / portraitAspectRatio;

/** How much of a page the gallery may fill on tablets, so that the next row can be seen even in a low browser window. */
const MAX_TABLET_SHARE = 0.85;
const designHeight = widthPercentageToDP(440);
const excess = Math.max(designHeight - MAX_TABLET_SHARE * (screenHeight - BOTTOM_TAB_BAR_HEIGHT), 0);
/** The height that a gallery takes up on a tablet's page. */
export const tabletGalleryHeight = designHeight - excess;
/** On tablets, the next row covers this much of each picture's lower end, where the picture fades out. */
export const COVERED_HEIGHT = widthPercentageToDP(100);

/** The height of the gallery's pictures, with the space above them. */
export const carouselHeight = isTablet ? widthPercentageToDP(540) - excess : pictureHeight + PICTURE_TOP;

export const LOGO_HEIGHT = 20;
export const LOGO_MAX_WIDTH = widthPercentageToDP(100);

/** How far a finger must move sideways to turn the gallery. Any other movement scrolls the page. */
export const SWIPE_START = 15;
