import { useInsertionEffect, useRef, useState } from 'react';

/**
 * A function that stays the same and runs the newest drawing's version: for effects and for what outlives a drawing.
 * React's own `useEffectEvent` would do, but React 19.2 never renews it in a component wrapped in `memo`.
 */
export function useLatestFunction<Args extends unknown[], Result>(newest: (...args: Args) => Result) {
  const latest = useRef(newest);
  useInsertionEffect(() => {
    latest.current = newest;
  });
  const [stable] = useState(
    () =>
      (...args: Args): Result =>
        latest.current(...args),
  );
  return stable;
}
