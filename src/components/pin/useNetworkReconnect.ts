import { useEffect } from 'react';
import { reachability } from 'src/platform/reachability';

/** Calls the handler each time the connection comes back. As long as nothing is known there is none. */
export function useNetworkReconnect(handler: () => void) {
  useEffect(() => {
    let wasConnected = true;
    return reachability.subscribe(({ isConnected }) => {
      const isBack = !wasConnected && isConnected === true;
      wasConnected = isConnected === true;
      if (isBack) handler();
    });
  }, [handler]);
}
