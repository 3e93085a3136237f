import { useRef } from 'react';
import { isAndroid } from '../os';

/**
 * Calls `onChange` when Android's video is paused, and when it plays again. A playback rate of 0 alone doesn't mean a
 * pause, because the rate is also 0 while the video buffers. It is a pause if the video then reports that it is ready.
 */
export function useAndroidPause(onChange: (isPaused: boolean) => void) {
  const stands = useRef(true);
  const wasPaused = useRef(true);
  return {
    followRate(rate: number) {
      stands.current = rate === 0;
    },
    followReadiness() {
      if (!isAndroid() || stands.current === wasPaused.current) return;
      wasPaused.current = stands.current;
      onChange(stands.current);
    },
  };
}
