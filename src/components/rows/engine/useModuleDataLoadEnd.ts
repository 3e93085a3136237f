import { useEffect, useRef } from 'react';

/** Calls `onLoadEnd` each time the module has finished loading. */
export function useModuleDataLoadEnd({ isFetching, onLoadEnd }: { isFetching: boolean; onLoadEnd?: () => void }) {
  const wasFetching = useRef(isFetching);
  useEffect(() => {
    if (wasFetching.current && !isFetching) onLoadEnd?.();
    wasFetching.current = isFetching;
  }, [isFetching, onLoadEnd]);
}
