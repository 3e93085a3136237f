import { useEffect, useId } from 'react';
import { useStableCallback } from 'src/platform/react/useStableCallback';
import { retryLater } from './retryLater';

/**
 * Repeats a component's failed request later. Nothing is repeated if the component has been closed by then, or has sent
 * another request. Each component has its own retry, so two open pages don't replace each other's.
 *
 * `failure` is undefined unless the latest request has failed. If the next request may fail as well, `failure` has to
 * change, so that it is repeated, too.
 */
export function useRetryLater(failure: unknown, request: () => unknown) {
  const name = useId();
  const newestRequest = useStableCallback(request);
  useEffect(() => {
    if (failure === undefined) return;
    let isWaiting = true;
    retryLater(name, () => isWaiting && newestRequest());
    return () => {
      isWaiting = false;
    };
  }, [name, failure]);
}
