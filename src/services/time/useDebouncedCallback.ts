import { type DependencyList, useEffect, useMemo, useRef } from 'react';
import { debounce } from './debounce';

/**
 * Returns a debounced version of `callback`. A pending call isn't lost when the component renders again. When one of
 * the `dependencies` changes, later and pending calls use the `callback` of that render.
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
