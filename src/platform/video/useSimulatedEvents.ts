import { type RefObject, useEffect } from 'react';
import type { VideoViewProps } from './types';

type EventName = Extract<keyof VideoViewProps, `on${string}`>;

/**
 * In a browser, simulates events that the streams don't send, such as ads and failures:
 *
 * `dispatchEvent(new CustomEvent('tavorin:video', {detail: {event: 'onError', value: {error: {errorCode: 2002}}}}))`.
 */
export function useSimulatedEvents(props: RefObject<VideoViewProps>) {
  useEffect(() => {
    const onSimulated = (simulated: Event) => {
      const { event, value } = (simulated as CustomEvent<{ event: EventName; value?: unknown }>).detail;
      (props.current[event] as ((value: unknown) => void) | undefined)?.(value);
    };
    globalThis.addEventListener('tavorin:video', onSimulated);
    return () => globalThis.removeEventListener('tavorin:video', onSimulated);
  }, [props]);
}
