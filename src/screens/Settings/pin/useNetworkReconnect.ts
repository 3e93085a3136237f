import { useEffect } from 'react';
import { reachability } from 'src/platform/reachability';
import { useStableCallback } from 'src/platform/react/useStableCallback';

/**
 * Calls `handler` each time the device is online again. While it isn't known whether the device is online, it counts as
 * offline.
 */
export function useNetworkReconnect(handler: () => void) {
  const onReconnect = useStableCallback(handler);
  useEffect(() => {
    let wasConnected = true;
    return reachability.subscribe(({ isConnected }) => {
      const isBack = !wasConnected && isConnected === true;
      wasConnected = isConnected === true;
      if (isBack) onReconnect();
    });
  }, []);
}
