import { useInsertionEffect, useRef, useState } from 'react';

/**
 * Returns a function that never changes, but always runs the latest render's version. It is for effects, and for
 * callbacks that outlive a render. React's own `useEffectEvent` would do the same, but React 19.2 never updates it in a
 * component wrapped in `memo`.
 */
export function useStableCallback<Args extends unknown[], Result>(newest: (...args: Args) => Result) {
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
