import { useEffect, useRef } from 'react';
import { useReachability } from 'src/platform/reachability';

interface Options {
  /** Called once each time the connection comes back. */
  handleInternetConnection?: () => void;
}

/** As long as nothing is known, there is a connection. */
export function useNetInfoController({ handleInternetConnection }: Options = {}) {
  const reachability = useReachability();
  const isConnected = reachability.isConnected !== false;
  const wasConnected = useRef(true);

  useEffect(() => {
    const isBack = isConnected && !wasConnected.current;
    wasConnected.current = isConnected;
    if (isBack) handleInternetConnection?.();
  }, [isConnected, handleInternetConnection]);

  return { type: reachability.type, isConnected };
}
