export interface MarkerBounds {
  barWidth: number;
  markerWidth: number;
  channelWidth: number;
  /** How far the marker reaches to the left of its line. */
  leftAdjustment: number;
  /** Free space at both ends of the bar for markers that stay on it. Others leave it with their time. */
  stickyPadding?: number;
}

/** Where a marker's line stands in the time bar; `offset` counts from the first visible hour. Runs on the UI thread. */
export function markerPlace(offset: number, bounds: MarkerBounds): number {
  'worklet';
  const { barWidth, markerWidth, channelWidth, leftAdjustment, stickyPadding } = bounds;
  const place = offset + channelWidth;
  if (stickyPadding === undefined) return place;
  const first = channelWidth + stickyPadding + leftAdjustment;
  const last = barWidth - stickyPadding - (markerWidth - leftAdjustment);
  return Math.min(Math.max(place, first), last);
}
