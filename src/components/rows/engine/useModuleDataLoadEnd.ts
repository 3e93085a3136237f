import { useEffect, useRef } from 'react';

/** Tells each time that a module has stopped loading. */
export function useModuleDataLoadEnd({ isFetching, onLoadEnd }: { isFetching: boolean; onLoadEnd?: () => void }) {
  const wasFetching = useRef(isFetching);
  useEffect(() => {
    if (wasFetching.current && !isFetching) onLoadEnd?.();
    wasFetching.current = isFetching;
  }, [isFetching, onLoadEnd]);
}
