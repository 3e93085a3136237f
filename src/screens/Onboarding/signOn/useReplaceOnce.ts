import { useCallback, useRef } from 'react';
import type { StartUpNavigation } from '../startUpNavigation';

/** Replaces the screen, but only once: web views report the same address several times. */
export function useReplaceOnce(navigation: StartUpNavigation): StartUpNavigation['replace'] {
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
