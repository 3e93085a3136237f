import { useEffect, useRef } from 'react';
import { useReachability } from 'src/platform/reachability';

interface Options {
  /** Called each time the connection is back. */
  handleInternetConnection?: () => void;
}

/** The state of the connection. Until it is known, the client assumes that there is one. */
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
