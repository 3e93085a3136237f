import { type DependencyList, useEffect, useMemo, useRef } from 'react';
import { debounce } from './debounce';

/**
 * Debounces a callback. A pending call survives later renders, and then runs the callback of the latest `dependencies`.
 */
export function useDebouncedCallback<Args extends unknown[]>(
  callback: (...args: Args) => void,
  dependencies: DependencyList,
  waitMs: number,
) {
  const latest = useRef(callback);
  useEffect(() => {
    latest.current = callback;
    // biome-ignore lint/correctness/useExhaustiveDependencies: the caller names them.
  }, dependencies);
  const debounced = useMemo(() => debounce((...args: Args) => latest.current(...args), waitMs), [waitMs]);
  useEffect(() => debounced.cancel, [debounced]);
  return debounced;
}
