import { useEffect, useState } from 'react';
import { useReachability } from 'src/platform/reachability';

/** Loads again when the network has come back. The result is whether it is there, as far as anyone knows. */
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
