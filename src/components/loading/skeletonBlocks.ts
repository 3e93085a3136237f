import { HEADER_HEIGHT } from 'src/components/header/headerHeight';
import { CARD_GAP, PAGE_MARGIN } from 'src/components/theme/pageMargin';
import { getModuleStyle } from 'src/config/cardGeometry';
import { isTablet, screenWidth, widthPercentageToDP } from 'src/platform/screen/scaling';

/** The rectangle of a placeholder in the SVG that `SkeletonLoading` renders: left, top, width and height. */
type SkeletonBlock = readonly [x: number, y: number, width: number, height: number];

export const SkeletonLoadingTypes = {
  MODULAR: 'MODULAR',
  DETAIL: 'DETAIL',
  COLLECTION: 'COLLECTION',
  COLLECTION_PORTRAIT: 'COLLECTION_PORTRAIT',
} as const;
export type SkeletonLoadingTypes = keyof typeof SkeletonLoadingTypes;

/** The distance from the top of the page to the top of the SVG with the placeholders. */
export const SKELETON_TOP = isTablet ? 40 : 30;

const GRID_TOP = 50 - SKELETON_TOP;
/** The space below each card of a grid, where the card's title will be. */
const CARD_BOTTOM = 48;
/** The number of rows in a grid. Even the longest screen shows fewer. */
const GRID_ROWS = 7;

function grid(template: string, columns: number): SkeletonBlock[] {
  const { width = 0, aspectRatio = 1 } = getModuleStyle(template).collection ?? {};
  const columnWidth = (screenWidth - 2 * PAGE_MARGIN) / columns;
  const cardWidth = Math.min(width, columnWidth - CARD_GAP);
  const cardHeight = cardWidth / aspectRatio;
  return Array.from({ length: columns * GRID_ROWS }, (_, index) => [
    PAGE_MARGIN + ((index % columns) + 0.5) * columnWidth - cardWidth / 2,
    GRID_TOP + Math.floor(index / columns) * (cardHeight + CARD_BOTTOM),
    cardWidth,
    cardHeight,
  ]);
}

/** A row of the page: its title, and below it cards that extend beyond the right edge of the screen. */
function row(top: number): SkeletonBlock[] {
  const { width = 0, aspectRatio = 1, marginRight = 0 } = getModuleStyle('LANDSCAPE_M').stripe ?? {};
  const left = widthPercentageToDP(16, 32);
  const cards = Array.from(
    { length: Math.ceil(screenWidth / width) },
    (_, index) => [left + index * (width + marginRight), top + 33, width, width / aspectRatio] as const,
  );
  return [[left, top, 120, 14], ...cards];
}

const centered = (y: number, width: number, height: number): SkeletonBlock => [
  (screenWidth - width) / 2,
  y,
  width,
  height,
];

const phoneDetails = (): SkeletonBlock[] => [
  centered(0, screenWidth, 160),
  centered(172, 120, 28),
  centered(216, 240, 28),
  centered(289, 160, 14),
  centered(332, widthPercentageToDP(328), 40),
  centered(397, 28, 28),
  centered(472, 300, 14),
  centered(496, 240, 14),
  ...row(545),
];

/** On tablets the texts end at the lower edge of the picture behind them. */
function tabletDetails(): SkeletonBlock[] {
  const bottom = widthPercentageToDP(0, 336) + HEADER_HEIGHT - SKELETON_TOP;
  const line = (aboveBottom: number, width: number, height: number) =>
    [PAGE_MARGIN, bottom - aboveBottom, width, height] as const;
  return [
    line(275, 120, 28),
    line(231, 320, 28),
    line(158, 200, 14),
    line(112, 400, 14),
    line(88, 280, 14),
    line(40, 128, 40),
    ...row(bottom + 30),
  ];
}

export const mapSkeletonAnimation: Record<SkeletonLoadingTypes, SkeletonBlock[]> = {
  MODULAR: [centered(18, screenWidth - 2 * PAGE_MARGIN, 200), ...row(250), ...row(450)],
  DETAIL: isTablet ? tabletDetails() : phoneDetails(),
  COLLECTION: grid('LANDSCAPE_M', isTablet ? 4 : 2),
  COLLECTION_PORTRAIT: grid('PORTRAIT', isTablet ? 6 : 3),
};
