/**
 * The start or the end of an ad break. Times are in seconds: since the beginning of a recording, or since 1970 in a
 * live stream.
 */
export interface AdMarker {
  at: number;
  isStart: boolean;
  /**
   * What the marker is for, such as a whole break or a single ad in it. An end marker only ends a break of the same
   * kind, because the end of a single ad must not end the whole break.
   */
  kind: number;
  /** The length of the break, if the marker contains it. */
  seconds?: number;
}

export interface AdMarkers {
  isLive: boolean;
  /** The stream isn't complete yet, so its manifest must be read again. */
  isGrowing: boolean;
  markers: AdMarker[];
}

/**
 * The assumed length of an ad break if the manifest contains neither its length nor its end. Viewers can't skip during
 * a break. Without this limit, a missing end marker would keep them from skipping for the rest of the stream.
 */
const SECONDS_WITHOUT_END = 300;
/**
 * The longest plausible length of an ad break. A greater length in the manifest is a mistake, and counts as unknown.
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
