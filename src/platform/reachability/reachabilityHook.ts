import { useSyncExternalStore } from 'react';
import type { Reachability, ReachabilityService } from './types';

/** All users of the hook see the last known state at once, so that a new screen does not start as "not known". */
export function reachabilityHook(service: ReachabilityService): () => Reachability {
  let latest: Reachability = { isConnected: null, type: 'unknown', details: null };
  const subscribe = (onChange: () => void) =>
    service.subscribe((state) => {
      latest = state;
      onChange();
    });
  const getLatest = () => latest;
  return () => useSyncExternalStore(subscribe, getLatest, getLatest);
}
