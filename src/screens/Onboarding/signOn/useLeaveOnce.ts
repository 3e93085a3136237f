import { useCallback, useRef } from 'react';
import type { StartUpNavigation } from '../startUpNavigation';

/** Gives the screen's place to another one. Web views repeat themselves: only the first call counts. */
export function useLeaveOnce(navigation: StartUpNavigation): StartUpNavigation['replace'] {
  const hasLeft = useRef(false);
  return useCallback(
    (name, params) => {
      if (hasLeft.current) return;
      hasLeft.current = true;
      navigation.replace(name, params);
    },
    [navigation],
  );
}
