import { Dimensions } from 'react-native';
import { isIos } from 'src/platform/os';

/** Where in the visible part a time or channel comes to stand. */
export enum EPGAlignment {
  start = 0,
  center = 1,
  end = 2,
}

/** Sizes in points, durations in milliseconds. */
export interface GridConfig {
  /** Seen through the gaps between cells. */
  paddingColor: string;
  /** Of the bars that stand where cells are still to be drawn. */
  skeletonCellsColor: string;
  padding: number;
  channelWidth: number;
  timebarHeight: number;
  /** Without `padding`. */
  rowHeight: number;
  hoursCount: number;
  hourWidth: number;
  markerToLineAlignment: EPGAlignment;
  /** Keeps the time bar's markers inside the bar. */
  stickyMarker: boolean;
  stickyMarkerPadding: number;
  /** How far beyond the visible part a television draws cells: one step of its remote. */
  tvHorizontalScrollAmount: number;
  /** How far beyond the visible part cells are drawn. */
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

/** The offset at which a stretch of the content stands as asked in a view of that length. */
export function alignedOffset(start: number, length: number, viewLength: number, alignment: EPGAlignment): number {
  if (alignment === EPGAlignment.center) return start + length / 2 - viewLength / 2;
  if (alignment === EPGAlignment.end) return start + length - viewLength;
  return start;
}
