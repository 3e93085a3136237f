import { useDeferredValue } from 'react';

/**
 * Whether a row still shows its placeholder. Rendering the tiles takes long, so React defers it: the page first shows
 * its gallery and reacts to presses.
 */
export function useWaitsToDraw(isFetching: boolean): boolean {
  const wasFetching = useDeferredValue(isFetching);
  return isFetching || wasFetching;
}
