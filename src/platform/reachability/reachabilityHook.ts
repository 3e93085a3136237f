import { useSyncExternalStore } from 'react';
import type { Reachability, ReachabilityService } from './types';

const notKnown: Reachability = { isConnected: null, type: 'unknown', details: null };

const isSame = (left: Reachability, right: Reachability) => JSON.stringify(left) === JSON.stringify(right);

/**
 * Returns a hook for the connection's state. The hook returns the last known state at once, so that a new screen
 * doesn't start with "not known".
 */
export function reachabilityHook(service: ReachabilityService, atStart = notKnown): () => Reachability {
  let latest = atStart;
  const subscribe = (onChange: () => void) =>
    service.subscribe((state) => {
      // Each new subscription reports the state again. Keeping the same object for the same state avoids rendering all
      // users of the hook again.
      if (!isSame(state, latest)) latest = state;
      onChange();
    });
  const getLatest = () => latest;
  return () => useSyncExternalStore(subscribe, getLatest, getLatest);
}
