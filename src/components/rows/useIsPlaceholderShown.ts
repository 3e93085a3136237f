import { useDeferredValue } from 'react';

/**
 * Whether a row still shows its placeholder: while it loads, and then until React has time for the tiles, which take
 * long to render. In the meantime, the page already shows its gallery and reacts to presses.
 */
export function useIsPlaceholderShown(isFetching: boolean): boolean {
  const wasFetching = useDeferredValue(isFetching);
  return isFetching || wasFetching;
}
