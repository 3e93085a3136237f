import { Dimensions } from 'react-native';
import { COLOR } from 'src/config/colors';
import { fontScale } from 'src/platform/screen/scaling';
import { EPGAlignment } from './engine/gridConfig';

const CHANNEL_WIDTH = 102;
/**
 * The height of the time bar and of a row. Both have room for two lines of text, which grow with the phone's text size.
 */
export const BAR_HEIGHT = Math.round(48 + 32 * Math.max(fontScale - 1, 0));

/** The sizes and colours of the guide. In landscape, two hours fill the width beside the channels. */
export function guideConfig() {
  const { width, height } = Dimensions.get('window');
  return {
    timebarHeight: BAR_HEIGHT,
    hourWidth: (Math.max(width, height) - CHANNEL_WIDTH) / 2,
    channelWidth: CHANNEL_WIDTH,
    rowHeight: BAR_HEIGHT,
    padding: 2,
    stickyMarkerPadding: 8,
    markerToLineAlignment: EPGAlignment.center,
    skeletonCellsColor: COLOR.CYAN_BLUE,
    stickyMarker: false,
  };
}
