import NetInfo, { type NetInfoState } from '@react-native-community/netinfo';
import { debounceReachability } from './debounceReachability';
import { reachabilityHook } from './reachabilityHook';
import type { Reachability } from './types';

export type { ConnectionType, Reachability } from './types';

// By default, the library sends requests to a third party's address again and again to check the internet connection.
// This turns them off.
NetInfo.configure({ reachabilityShouldRun: () => false });

const toReachability = ({ isConnected, type, details }: NetInfoState): Reachability => ({
  isConnected,
  type,
  details: details as Reachability['details'],
});

export const reachability = debounceReachability({
  fetch: async () => toReachability(await NetInfo.fetch()),
  subscribe: (listener) => NetInfo.addEventListener((state) => listener(toReachability(state))),
});

export const useReachability = reachabilityHook(reachability);
