import { useDeferredValue } from 'react';

/**
 * Whether a row still shows its placeholder. Tiles take long to draw: a page shows its gallery, and answers presses, before
 * the rows that have loaded meanwhile.
 */
export function useWaitsToDraw(isFetching: boolean): boolean {
  const wasFetching = useDeferredValue(isFetching);
  return isFetching || wasFetching;
}
