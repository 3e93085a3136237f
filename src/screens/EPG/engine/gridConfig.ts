import { Dimensions } from 'react-native';
import { isIos } from 'src/platform/os';

/** Where in the visible part of the grid a time or a channel is placed. */
export enum EPGAlignment {
  start = 0,
  center = 1,
  end = 2,
}

/** Sizes in points, durations in milliseconds. */
export interface GridConfig {
  /** The colour of the gaps between cells. */
  paddingColor: string;
  /** The background of the rows, visible where cells are not rendered yet. */
  skeletonCellsColor: string;
  padding: number;
  channelWidth: number;
  timebarHeight: number;
  /** The height of a row without `padding`. */
  rowHeight: number;
  hoursCount: number;
  hourWidth: number;
  markerToLineAlignment: EPGAlignment;
  /** Keeps the time bar's markers inside the bar. */
  stickyMarker: boolean;
  stickyMarkerPadding: number;
  /**
   * Despite its name, not a scroll distance, but how far beyond the visible part cells are rendered on a television.
   * The default is one step of the remote control.
   */
  tvHorizontalScrollAmount: number;
  /** How far beyond the visible part cells are rendered. */
  renderAheadOffsetHorizontal: number;
  renderAheadOffsetVertical: number;
  needDataDelay: number;
  preloadEnabled: boolean;
  idlePeriod: number;
  idleRequestCount: number;
  decelerationRate: number;
}

const { width, height } = Dimensions.get('window');
const CHANNEL_WIDTH = 100;
const HOUR_WIDTH = (Math.max(width, height) - CHANNEL_WIDTH) / 2;

export const DEFAULT_CONFIG: GridConfig = {
  paddingColor: 'black',
  skeletonCellsColor: 'black',
  padding: 2,
  channelWidth: CHANNEL_WIDTH,
  timebarHeight: 32,
  rowHeight: 44,
  hoursCount: 24,
  hourWidth: HOUR_WIDTH,
  markerToLineAlignment: EPGAlignment.center,
  stickyMarker: true,
  stickyMarkerPadding: 8,
  tvHorizontalScrollAmount: HOUR_WIDTH / 2,
  renderAheadOffsetHorizontal: 250,
  renderAheadOffsetVertical: 250,
  needDataDelay: 100,
  preloadEnabled: false,
  idlePeriod: 5000,
  idleRequestCount: 10,
  decelerationRate: isIos() ? 0.998 : 0.95,
};

/**
 * Returns the scroll offset that places a part of the content at the start, in the centre or at the end of the view.
 * The part begins at `start`.
 */
export function alignedOffset(start: number, length: number, viewLength: number, alignment: EPGAlignment): number {
  if (alignment === EPGAlignment.center) return start + length / 2 - viewLength / 2;
  if (alignment === EPGAlignment.end) return start + length - viewLength;
  return start;
}
