import { useRef } from 'react';
import { isAndroid } from '../os';

/**
 * Tells when Android's video is paused and when it plays again. Its rate is 0 while it buffers, too: paused is a video that
 * stands and then says that it is ready.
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
