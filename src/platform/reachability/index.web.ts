import { debounceReachability } from './debounceReachability';
import { reachabilityHook } from './reachabilityHook';
import type { ConnectionType, Reachability } from './types';

export type { ConnectionType, Reachability } from './types';

const CONNECTION_TYPES: readonly string[] = ['cellular', 'wifi', 'bluetooth', 'ethernet', 'wimax'];

/**
 * Returns the type of the network. Browsers on computers don't report it. A network of unknown type counts as Wi-Fi,
 * because casting and full video quality require Wi-Fi.
 */
function connectionType(): ConnectionType {
  const { connection } = (globalThis.navigator ?? {}) as Navigator & { connection?: { type?: string } };
  const type = connection?.type ?? '';
  return CONNECTION_TYPES.includes(type) ? (type as ConnectionType) : 'wifi';
}

function currentState(): Reachability {
  const isConnected = globalThis.navigator?.onLine !== false;
  return { isConnected, type: isConnected ? connectionType() : 'none', details: null };
}

export const reachability = debounceReachability({
  fetch: async () => currentState(),
  subscribe(listener) {
    const report = () => listener(currentState());
    globalThis.addEventListener?.('online', report);
    globalThis.addEventListener?.('offline', report);
    report();
    return () => {
      globalThis.removeEventListener?.('online', report);
      globalThis.removeEventListener?.('offline', report);
    };
  },
});

export const useReachability = reachabilityHook(reachability, currentState());
