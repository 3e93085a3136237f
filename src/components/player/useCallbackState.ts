import { useCallback, useEffect, useRef, useState } from 'react';

/** A state whose setter can be told what to do once the new value is in place. */
export function useCallbackState<Value>(initial: Value) {
  const [value, setValue] = useState(initial);
  const waiting = useRef<((value: Value) => void)[]>([]);

  const setState = useCallback((next: Value, callback?: (value: Value) => void) => {
    if (callback) waiting.current.push(callback);
    setValue(() => next);
  }, []);
  useEffect(() => {
    for (const callback of waiting.current.splice(0)) callback(value);
  }, [value]);
  return [value, setState] as const;
}
