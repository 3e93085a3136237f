import { useEffect, useRef } from 'react';
import type { createNowNextPaging } from './createNowNextPaging';

/**
 * Loads the list again when `ask` changes. That means another user, language, age limit or subscription, so the back
 * end would respond differently.
 */
export function useAskAgain({ askAgain }: ReturnType<typeof createNowNextPaging>, ask: unknown) {
  const askedBy = useRef(ask);
  useEffect(() => {
    if (askedBy.current !== ask) askAgain();
    askedBy.current = ask;
  }, [askAgain, ask]);
}
