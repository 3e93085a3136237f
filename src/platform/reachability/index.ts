import NetInfo, { type NetInfoState } from '@react-native-community/netinfo';
import { reachabilityHook } from './reachabilityHook';
import type { Reachability, ReachabilityService } from './types';

export type { ConnectionType, Reachability } from './types';

// The library would otherwise ask a third party's address again and again whether the internet answers.
NetInfo.configure({ reachabilityShouldRun: () => false });

const toReachability = ({ isConnected, type, details }: NetInfoState): Reachability => ({
  isConnected,
  type,
  details: details as Reachability['details'],
});

export const reachability: ReachabilityService = {
  fetch: async () => toReachability(await NetInfo.fetch()),
  subscribe: (listener) => NetInfo.addEventListener((state) => listener(toReachability(state))),
};

export const useReachability = reachabilityHook(reachability);
