import { useCallback, useEffect, useRef } from 'react';
import type { TrackingAttributes } from '../events/types';
import { useTracking } from './useTracking';

/** Sends an event after a delay, unless another one follows before or the screen goes away. */
export function useTrackingWithTimeout() {
  const track = useTracking();
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  return useCallback(
    (delayMs: number, event: string, attributes?: TrackingAttributes, superProperties?: TrackingAttributes) => {
      clearTimeout(timer.current);
      timer.current = setTimeout(() => track(event, attributes, superProperties), delayMs);
    },
    [track],
  );
}
