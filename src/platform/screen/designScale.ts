type ScreenSide = 'width' | 'height';

interface ScreenInfo {
  isTablet: boolean;
  isBrowser?: boolean;
  /** Returns the current size of the window. */
  windowSize(): { width: number; height: number };
  pixelRatio: number;
}

const designSizes = {
  phone: { width: 360, height: 640 },
  tablet: { width: 960, height: 640 },
} as const;

/**
 * Converts sizes of the design, which was drawn for one phone and one tablet, to sizes on this screen. The screen is
 * measured only once: phones count as portrait and tablets as landscape, however the user holds the device, because the
 * client locks them to that orientation. A browser's window can't be locked. If it has the tablet's layout and is
 * upright, it counts as square, so that everything fits into its width.
 */
export function createDesignScale({ isTablet, isBrowser = false, windowSize, pixelRatio }: ScreenInfo) {
  const design = isTablet ? designSizes.tablet : designSizes.phone;

  function getScreenSize(side: ScreenSide): number {
    const { width, height } = windowSize();
    if (side === 'width' && isTablet && isBrowser) return width;
    const wantsLongSide = (side === 'width') === isTablet;
    return wantsLongSide ? Math.max(width, height) : Math.min(width, height);
  }

  const screenWidth = getScreenSize('width');
  const screenHeight = getScreenSize('height');

  const getPercentageWidth = (value: number) => (value * 100) / design.width;
  const getPercentageHeight = (value: number) => (value * 100) / design.height;
  const toWholePixels = (size: number) => Math.round(size * pixelRatio) / pixelRatio;
  const ofLayout = (phoneValue: number, tabletValue?: number) => (isTablet ? (tabletValue ?? phoneValue) : phoneValue);

  return {
    getScreenSize,
    screenWidth,
    screenHeight,
    getPercentageWidth,
    getPercentageHeight,
    widthPercentageToDP: (phoneValue: number, tabletValue?: number) =>
      toWholePixels((screenWidth * getPercentageWidth(ofLayout(phoneValue, tabletValue))) / 100),
    heightPercentageToDP: (phoneValue: number, tabletValue?: number) =>
      toWholePixels((screenHeight * getPercentageHeight(ofLayout(phoneValue, tabletValue))) / 100),
    dimensionsToAspectRatio: (width: number, height: number, tabletWidth?: number, tabletHeight?: number) =>
      isTablet && tabletWidth && tabletHeight ? tabletWidth / tabletHeight : width / height,
  };
}
