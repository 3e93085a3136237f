import type { ViewStyle } from 'react-native';
import { heightPercentageToDP, widthPercentageToDP } from 'src/platform/screen/scaling';

/** Where both kinds of pages write on their picture. */
export const tabletTextBlock: ViewStyle = {
  position: 'absolute',
  left: widthPercentageToDP(32),
  bottom: heightPercentageToDP(140),
  pointerEvents: 'none',
};
