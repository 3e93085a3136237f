import { useEffect, useRef } from 'react';
import { appState } from '../appState';
import { isAndroid } from '../os';
import { useStableCallback } from '../react/useStableCallback';

/** If a video that is ready hasn't started after this time, Android has refused to play its sound. */
const START_TIMEOUT_MS = 2000;

interface PauseListeners {
  onChange(isPaused: boolean): void;
  /** Called if the video should play, but Android doesn't let it, for example during a phone call. */
  onRefusal(): void;
}

/**
 * Calls `onChange` when Android's video is paused, and when it plays again. A playback rate of 0 alone doesn't mean a
 * pause, because the rate is also 0 while the video buffers. It is a pause if the video then reports that it is ready.
 */
export function useAndroidPause(shouldPlay: boolean, { onChange, onRefusal }: PauseListeners) {
  const isStopped = useRef(true);
  const wasPaused = useRef(true);
  const isReady = useRef(false);
  const starting = useRef<ReturnType<typeof setTimeout>>(undefined);

  const judgeStart = useStableCallback(() => {
    if (shouldPlay && isReady.current && isStopped.current) onRefusal();
  });
  // The video component sends no event if Android refuses the sound. It also doesn't try again after the call.
  const awaitStart = useStableCallback(() => {
    clearTimeout(starting.current);
    // In the background, Android pauses every video.
    if (isAndroid() && appState.current() !== 'background') starting.current = setTimeout(judgeStart, START_TIMEOUT_MS);
  });
  useEffect(() => {
    if (shouldPlay) awaitStart();
  }, [shouldPlay]);
  useEffect(() => {
    const unsubscribe = appState.subscribe(awaitStart);
    return () => {
      unsubscribe();
      clearTimeout(starting.current);
    };
  }, []);

  return {
    onRateChange(rate: number) {
      isStopped.current = rate === 0;
      isReady.current = false;
    },
    onReady() {
      isReady.current = true;
      awaitStart();
      if (!isAndroid() || isStopped.current === wasPaused.current) return;
      wasPaused.current = isStopped.current;
      onChange(isStopped.current);
    },
  };
}
