import type { ViewStyle } from 'react-native';
import { COVERED_HEIGHT } from 'src/components/gallery/gallerySizes';
import { heightPercentageToDP, widthPercentageToDP } from 'src/platform/screen/scaling';

/** The place of the texts on a tablet's gallery page, the same for all kinds of items. */
export const tabletTextBlock: ViewStyle = {
  position: 'absolute',
  left: widthPercentageToDP(32),
  // In a low browser window, the next row would otherwise cover the texts.
  bottom: Math.max(heightPercentageToDP(140), COVERED_HEIGHT + 16),
  pointerEvents: 'none',
};
