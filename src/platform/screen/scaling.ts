import { Dimensions, PixelRatio, Platform } from 'react-native';
import { deviceInfo } from 'src/platform/device';
import { createDesignScale } from './designScale';

/** Whether the client uses its tablet layout. */
export const isTablet = deviceInfo.isTablet();

export const fontScale = PixelRatio.getFontScale();
export const landscapeAspectRatio = 16 / 9;
export const portraitAspectRatio = 2 / 3;

export const {
  getScreenSize,
  screenWidth,
  screenHeight,
  getPercentageWidth,
  getPercentageHeight,
  widthPercentageToDP,
  heightPercentageToDP,
  dimensionsToAspectRatio,
} = createDesignScale({
  isTablet,
  isBrowser: Platform.OS === 'web',
  windowSize: () => Dimensions.get('window'),
  pixelRatio: PixelRatio.get(),
});
