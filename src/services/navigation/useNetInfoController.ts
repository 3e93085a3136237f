import { useEffect, useRef, useState } from 'react';
import { useReachability } from 'src/platform/reachability';

interface Options {
  /** Called once each time the connection comes back. */
  handleInternetConnection?: () => void;
}

export function useNetInfoController({ handleInternetConnection }: Options = {}) {
  const { isConnected: reachable, type } = useReachability();
  const [isConnected, setIsConnected] = useState(true);
  const wasConnected = useRef(true);

  useEffect(() => {
    // Reachability flickers while a phone changes networks; only what it settles on counts.
    const settled = setTimeout(() => {
      if (typeof reachable === 'boolean') setIsConnected(reachable);
    }, 0);
    return () => clearTimeout(settled);
  }, [reachable]);

  useEffect(() => {
    const isBack = isConnected && !wasConnected.current;
    wasConnected.current = isConnected;
    if (isBack) handleInternetConnection?.();
  }, [isConnected, handleInternetConnection]);

  return { type, isConnected };
}
