import { useCallback, useEffect, useRef } from 'react';
import type { TrackingAttributes, TrackingEvent } from '../events/types';
import { useTracking } from './useTracking';

/** Sends an event after a delay, in milliseconds. */
export type TrackLater = <Attributes extends TrackingAttributes>(
  delayMs: number,
  event: TrackingEvent<Attributes>,
  attributes?: NoInfer<Attributes>,
) => void;

/**
 * Returns a function that sends an event after a delay. The event is dropped if the screen sends another one before
 * that, or unmounts.
 */
export function useTrackingWithTimeout(): TrackLater {
  const track = useTracking();
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  return useCallback(
    (delayMs, event, attributes) => {
      clearTimeout(timer.current);
      timer.current = setTimeout(() => track(event, attributes), delayMs);
    },
    [track],
  );
}
