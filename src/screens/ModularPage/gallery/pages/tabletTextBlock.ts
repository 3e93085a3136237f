import type { ViewStyle } from 'react-native';
import { heightPercentageToDP, widthPercentageToDP } from 'src/platform/screen/scaling';

/** The place of the texts on a tablet's gallery page, the same for all kinds of items. */
export const tabletTextBlock: ViewStyle = {
  position: 'absolute',
  left: widthPercentageToDP(32),
  bottom: heightPercentageToDP(140),
  pointerEvents: 'none',
};
