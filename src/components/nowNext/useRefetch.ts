import { useEffect, useRef } from 'react';
import type { createNowNextPaging } from './createNowNextPaging';

/**
 * Loads the list again when `requestKey` changes. Pass a value that changes with the user, language, age limit and
 * subscription, because the back end's response depends on them.
 */
export function useRefetch({ refetch }: ReturnType<typeof createNowNextPaging>, requestKey: unknown) {
  const lastRequestKey = useRef(requestKey);
  useEffect(() => {
    if (lastRequestKey.current !== requestKey) refetch();
    lastRequestKey.current = requestKey;
  }, [refetch, requestKey]);
}
