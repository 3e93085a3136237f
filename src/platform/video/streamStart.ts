interface Progress {
  currentTime: number;
  /** When the visible picture was on air. The component's types don't contain this field. */
  currentPlaybackTime?: number;
}

/**
 * Android reports `currentPlaybackTime` in milliseconds, and iOS in seconds. A number of at least this size must be in
 * milliseconds.
 */
const MIN_MILLISECONDS = 1e11;
/**
 * A moment in 2001, in seconds since 1970. A smaller number is no time of broadcast: both platforms report one if they
 * don't know the time.
 */
const YEAR_2001 = 1e9;

/** Returns when position 0 of the stream was on air, in seconds since 1970, or undefined if that isn't known. */
export function streamStart({ currentTime, currentPlaybackTime = 0 }: Progress): number | undefined {
  const shownAt = currentPlaybackTime >= MIN_MILLISECONDS ? currentPlaybackTime / 1000 : currentPlaybackTime;
  return shownAt > YEAR_2001 ? shownAt - currentTime : undefined;
}
