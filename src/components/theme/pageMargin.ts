import { isTablet } from 'src/platform/screen/scaling';

/** The free space at both sides of a page. */
export const PAGE_MARGIN = isTablet ? 44 : 16;

/** The space between the cards of a row or grid. */
export const CARD_GAP = isTablet ? 16 : 8;
