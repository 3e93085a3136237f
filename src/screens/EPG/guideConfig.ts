import { Dimensions } from 'react-native';
import { COLOR } from 'src/config/colors';
import { EPGAlignment } from './engine/gridConfig';

const CHANNEL_WIDTH = 102;

/** Two hours fill the window's long side beside the channels. */
export function guideConfig() {
  const { width, height } = Dimensions.get('window');
  return {
    timebarHeight: 48,
    hourWidth: (Math.max(width, height) - CHANNEL_WIDTH) / 2,
    channelWidth: CHANNEL_WIDTH,
    rowHeight: 48,
    padding: 2,
    stickyMarkerPadding: 8,
    markerToLineAlignment: EPGAlignment.center,
    skeletonCellsColor: COLOR.CYAN_BLUE,
    stickyMarker: false,
  };
}
