import { useCallback, useEffect, useRef } from 'react';
import type { TrackingAttributes } from '../events/types';
import { useTracking } from './useTracking';

/**
 * Returns a function that sends an event after a delay. The event is dropped if the screen sends another one before
 * that, or unmounts.
 */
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
