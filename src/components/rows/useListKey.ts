import { useState } from 'react';

/**
 * Returns a key for a row's list. It changes when the row gets shorter, so that the list begins again at its first
 * tile. Android would leave it scrolled past its new end, where no tile is visible.
 */
export function useListKey(count: number): number {
  const [last, setLast] = useState({ count, key: 0 });
  if (count !== last.count) setLast({ count, key: count < last.count ? last.key + 1 : last.key });
  return last.key;
}
