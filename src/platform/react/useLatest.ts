import { useLayoutEffect, useRef } from 'react';

/** Returns a ref with the value of the latest render, for timers and gestures that outlive a render. */
export function useLatest<Value>(value: Value) {
  const latest = useRef(value);
  useLayoutEffect(() => {
    latest.current = value;
  });
  return latest;
}
