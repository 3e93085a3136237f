/**
 * The start or the end of an ad break. Times are in seconds: since the beginning of a recording, or since 1970 in a
 * live stream.
 */
export interface AdMarker {
  at: number;
  isStart: boolean;
  /**
   * The type of the marker. A break may contain single ads with markers of their own, and the end of such an ad must
   * not end the break. So an end only counts for breaks of the same kind.
   */
  kind: number;
  /** The length of the break, if the marker contains it. */
  seconds?: number;
}

export interface AdMarkers {
  isLive: boolean;
  markers: AdMarker[];
}

/**
 * The assumed length of a break if the manifest contains neither its length nor its end. So a faulty marker can't keep
 * viewers from skipping for longer than this.
 */
const SECONDS_WITHOUT_END = 300;
/**
 * No real break is longer than this. If the manifest contains a greater length, that is a mistake, and the length
 * counts as unknown.
 */
const MOST_SECONDS = 900;

export function isInBreak(markers: AdMarker[], moment: number): boolean {
  return markers.some(({ isStart, at, kind, seconds = 0 }) => {
    if (!isStart || !(at <= moment)) return false;
    const isKnown = seconds > 0 && seconds <= MOST_SECONDS;
    const hasEnded = markers.some((end) => !end.isStart && end.kind === kind && end.at > at && end.at <= moment);
    return !hasEnded && moment < at + (isKnown ? seconds : SECONDS_WITHOUT_END);
  });
}
