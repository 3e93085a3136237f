import { useEffect, useRef } from 'react';
import type { createNowNextPaging } from './createNowNextPaging';

/**
 * Loads the list again when `ask` changes. Pass a value that changes with the user, language, age limit and
 * subscription, because the back end's response depends on them.
 */
export function useAskAgain({ askAgain }: ReturnType<typeof createNowNextPaging>, ask: unknown) {
  const askedBy = useRef(ask);
  useEffect(() => {
    if (askedBy.current !== ask) askAgain();
    askedBy.current = ask;
  }, [askAgain, ask]);
}
