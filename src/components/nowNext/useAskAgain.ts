import { useEffect, useRef } from 'react';
import type { createNowNextPaging } from './createNowNextPaging';

/** Another `ask` asks for another viewer, one with another language, age limit or subscription: so the list asks anew. */
export function useAskAgain({ askAgain }: ReturnType<typeof createNowNextPaging>, ask: unknown) {
  const askedBy = useRef(ask);
  useEffect(() => {
    if (askedBy.current !== ask) askAgain();
    askedBy.current = ask;
  }, [askAgain, ask]);
}
