/** Sizes of the guide's time axis, taken from the window once at start. */
import { Dimensions } from 'react-native';
import { isTablet } from 'src/platform/screen/scaling';
import { rowStickyHeaderWidth } from './guideConstants';

export const { width: windowWidth, height: windowHeight } = Dimensions.get('window');

export const epgWidth = windowWidth - rowStickyHeaderWidth;
export const oneHourWidth = isTablet ? epgWidth / 2 : epgWidth;
export const dpPerMinute = oneHourWidth / 60;
export const dpPerHour = dpPerMinute * 60;
export const dpPerDay = dpPerHour * 24;
/**
 * How many milliseconds the line that marks the present takes to move by one dp. Nothing in the client uses this value.
 */
export const timeLineUpdateInterval = 3_600_000 / oneHourWidth;
