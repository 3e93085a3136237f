/** Where a break begins or ends. Times are seconds: of a recording from its beginning, of a live stream since 1970. */
export interface AdMarker {
  at: number;
  isStart: boolean;
  /** An end belongs to the starts of its own kind: breaks may hold marked ads. */
  kind: number;
  /** How long the break lasts, where the marker tells. */
  seconds?: number;
}

export interface AdMarkers {
  isLive: boolean;
  markers: AdMarker[];
}

/** Nobody may be kept from skipping for longer by a marker whose end is missing. */
const SECONDS_WITHOUT_END = 300;
/** No break lasts longer: such a length is a mistake. */
const MOST_SECONDS = 900;

export function isInBreak(markers: AdMarker[], moment: number): boolean {
  return markers.some(({ isStart, at, kind, seconds = 0 }) => {
    if (!isStart || !(at <= moment)) return false;
    const isKnown = seconds > 0 && seconds <= MOST_SECONDS;
    const hasEnded = markers.some((end) => !end.isStart && end.kind === kind && end.at > at && end.at <= moment);
    return !hasEnded && moment < at + (isKnown ? seconds : SECONDS_WITHOUT_END);
  });
}
