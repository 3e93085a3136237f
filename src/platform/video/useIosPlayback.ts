import { useEffect, useRef } from 'react';
import { appState } from '../appState';
import { isIos } from '../os';
import { useStableCallback } from '../react/useStableCallback';

/**
 * The time between a stop of the video and our report of an interruption. Within this time, iOS reports if the stop has
 * another reason: the user has left the app, or the video was only paused for a moment and plays again.
 */
const STOPPED_AFTER_MS = 500;
/** Positions with a smaller difference count as the same, because iOS rounds them. */
const SAME_SECONDS = 0.02;
/** The distance by which a seek to the current position is moved: the length of one or two pictures. */
const NUDGE_SECONDS = 0.05;

const isSame = (one: number, other: number) => Math.abs(one - other) < SAME_SECONDS;

interface Watching {
  /** Whether the video should play, as far as the client knows. */
  shouldPlay(): boolean;
  isInPip(): boolean;
  onInterruption(): void;
}

/**
 * Tracks the position of the video on iOS, and finds out why it has stopped. After a phone call, Siri, unplugged
 * headphones or the pause button of the picture-in-picture window, iOS only reports that the rate is 0. It reports the
 * same after every seek, and when the user leaves the app.
 */
export function useIosPlayback({ shouldPlay, isInPip, onInterruption }: Watching) {
  const position = useRef(0);
  const sought = useRef<number>(undefined);
  const stopping = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(stopping.current), []);

  const judgeStop = useStableCallback(() => {
    const isOutOfSight = appState.current() === 'background' && !isInPip();
    if (shouldPlay() && sought.current === undefined && !isOutOfSight) onInterruption();
  });

  return {
    /**
     * Returns the position to which the video must be sent. iOS never confirms a seek to the current position, so such
     * a seek goes to a position a little later.
     */
    beginSeek(seconds: number): number {
      if (!isIos()) return seconds;
      sought.current = isSame(seconds, position.current) ? seconds + NUDGE_SECONDS : seconds;
      return sought.current;
    },
    /**
     * Call this when iOS has confirmed a seek. Only the latest seek counts, because iOS also confirms seeks that a
     * later one has replaced.
     */
    onSeekComplete(seekTime: number) {
      if (sought.current !== undefined && isSame(seekTime, sought.current)) sought.current = undefined;
    },
    onPositionChange(seconds: number) {
      position.current = seconds;
    },
    onRateChange(rate: number) {
      clearTimeout(stopping.current);
      if (isIos() && rate === 0) stopping.current = setTimeout(judgeStop, STOPPED_AFTER_MS);
    },
  };
}
