export interface MarkerBounds {
  barWidth: number;
  markerWidth: number;
  channelWidth: number;
  /** How far the marker reaches to the left of its line. */
  leftAdjustment: number;
  /**
   * Markers keep this distance from both ends of the bar. If it is undefined, they scroll out of view together with the
   * hours.
   */
  stickyPadding?: number;
}

/**
 * Returns the position of a marker's line in the time bar. `offset` is the distance of the marker's time from the left
 * end of the visible programmes. Runs on the UI thread.
 */
export function markerPosition(offset: number, bounds: MarkerBounds): number {
  'worklet';
  const { barWidth, markerWidth, channelWidth, leftAdjustment, stickyPadding } = bounds;
  const place = offset + channelWidth;
  if (stickyPadding === undefined) return place;
  const first = channelWidth + stickyPadding + leftAdjustment;
  const last = barWidth - stickyPadding - (markerWidth - leftAdjustment);
  return Math.min(Math.max(place, first), last);
}
