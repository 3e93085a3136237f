import { useEffect, useState } from 'react';
import { useReachability } from 'src/platform/reachability';

/**
 * Calls `reload` when the connection comes back. Returns whether there is a connection. While the platform doesn't
 * know, it returns the last known state.
 */
export function useReloadOnReconnection(reload: (isSoft: boolean) => void): boolean {
  const { isConnected } = useReachability();
  const [wasConnected, setWasConnected] = useState(true);
  useEffect(() => {
    if (isConnected === null) return;
    setWasConnected(isConnected);
    if (isConnected && !wasConnected) reload(true);
  }, [isConnected, wasConnected, reload]);
  return wasConnected;
}
