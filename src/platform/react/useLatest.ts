import { useLayoutEffect, useRef } from 'react';

/** For what outlives a drawing, timers and gestures: reads the value of the newest one. */
export function useLatest<Value>(value: Value) {
  const latest = useRef(value);
  useLayoutEffect(() => {
    latest.current = value;
  });
  return latest;
}
