import { useEffect, useRef } from 'react';
import { appState } from '../appState';
import { isIos } from '../os';
import { useLatestFunction } from '../react/useLatestFunction';

/**
 * A video that stands for this long has been stopped. Sooner, the reason may still be on its way: the app is being left,
 * or the stop is the echo of a pause that has been taken back.
 */
const STOPPED_AFTER_MS = 500;
/** Positions this close are one: iOS keeps them with few digits. */
const SAME_SECONDS = 0.02;
/** A picture or two. */
const NUDGE_SECONDS = 0.05;

const isSame = (one: number, other: number) => Math.abs(one - other) < SAME_SECONDS;

interface Watching {
  /** As far as the client knows. */
  isMeantToPlay(): boolean;
  isInSmallWindow(): boolean;
  onInterruption(): void;
}

/**
 * Follows where iOS's video stands, and why. Of a call, Siri, pulled headphones and the small window's pause button it tells
 * only that the rate is 0, as it does for every seek and when the app is left.
 */
export function useIosPlayback({ isMeantToPlay, isInSmallWindow, onInterruption }: Watching) {
  const position = useRef(0);
  const sought = useRef<number>(undefined);
  const stopping = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(stopping.current), []);

  const judgeStop = useLatestFunction(() => {
    const isOutOfSight = appState.current() === 'background' && !isInSmallWindow();
    if (isMeantToPlay() && sought.current === undefined && !isOutOfSight) onInterruption();
  });

  return {
    /** Where to send the video. A seek to the very place where it stands would never be answered. */
    beginSeek(seconds: number): number {
      if (!isIos()) return seconds;
      sought.current = isSame(seconds, position.current) ? seconds + NUDGE_SECONDS : seconds;
      return sought.current;
    },
    /** A seek that a later one has cut short is answered, too. */
    followSeek(seekTime: number) {
      if (sought.current !== undefined && isSame(seekTime, sought.current)) sought.current = undefined;
    },
    followPosition(seconds: number) {
      position.current = seconds;
    },
    followRate(rate: number) {
      clearTimeout(stopping.current);
      if (isIos() && rate === 0) stopping.current = setTimeout(judgeStop, STOPPED_AFTER_MS);
    },
  };
}
