interface Progress {
  currentTime: number;
  /** When the shown picture was on air. The component's types leave it out. */
  currentPlaybackTime?: number;
}

/** Android tells that time in milliseconds, iOS in seconds, which stay below this. */
const LEAST_MILLISECONDS = 1e11;
/** For a stream that has no such time, both tell a number far below. */
const YEAR_2001 = 1e9;

/** When the stream's position 0 was on air, in seconds since 1970. */
export function streamStart({ currentTime, currentPlaybackTime = 0 }: Progress): number | undefined {
  const shownAt = currentPlaybackTime >= LEAST_MILLISECONDS ? currentPlaybackTime / 1000 : currentPlaybackTime;
  return shownAt > YEAR_2001 ? shownAt - currentTime : undefined;
}
