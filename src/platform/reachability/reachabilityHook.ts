import { useSyncExternalStore } from 'react';
import type { Reachability, ReachabilityService } from './types';

const notKnown: Reachability = { isConnected: null, type: 'unknown', details: null };

const isSame = (left: Reachability, right: Reachability) => JSON.stringify(left) === JSON.stringify(right);

/** All users of the hook see the last known state at once, so that a new screen does not start as "not known". */
export function reachabilityHook(service: ReachabilityService, atStart = notKnown): () => Reachability {
  let latest = atStart;
  const subscribe = (onChange: () => void) =>
    service.subscribe((state) => {
      // Each new user of the hook has the state reported again. As the same record it makes nobody draw again.
      if (!isSame(state, latest)) latest = state;
      onChange();
    });
  const getLatest = () => latest;
  return () => useSyncExternalStore(subscribe, getLatest, getLatest);
}
