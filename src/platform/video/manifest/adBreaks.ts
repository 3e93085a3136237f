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
  /** The length of the break, or NaN if the marker doesn't contain it. */
  seconds?: number;
  /** The end of the DASH period in which the break begins. Undefined while that period is still being broadcast. */
  periodEnd?: number;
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
const MAX_BREAK_SECONDS = 900;

export function isInBreak(markers: AdMarker[], moment: number): boolean {
  return markers.some(({ isStart, at, kind, seconds = Number.NaN, periodEnd = Number.POSITIVE_INFINITY }) => {
    if (!isStart || !(at <= moment && moment < at + MAX_BREAK_SECONDS)) return false;
    const later = markers
      .filter((other) => other.kind === kind && other.at > at)
      .sort((one, other) => one.at - other.at);
    if (later.some((end) => !end.isStart && end.at <= moment)) return false;
    if (seconds > 0 && seconds <= MAX_BREAK_SECONDS) return moment < at + seconds;
    const [next] = later;
    const hasEndMarker = next?.isStart === false && next.at <= at + SECONDS_WITHOUT_END;
    // A length of 0 marks a place where ads could be inserted. Some packagers also write 0 for an unknown length, but
    // then an end marker follows.
    if (!hasEndMarker && (seconds === 0 || moment >= periodEnd)) return false;
    return moment < at + SECONDS_WITHOUT_END;
  });
}
