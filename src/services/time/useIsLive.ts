import { useEffect, useReducer, useRef } from 'react';

/** Whether the present lies between two times, in milliseconds. It changes by itself at both. */
export function useIsLive(startMs?: number, endMs?: number): boolean {
  const [, lookAgain] = useReducer((looks: number) => looks + 1, 0);
  // While a time is missing, the last answer stands.
  const isLive = useRef(false);
  if (startMs !== undefined && endMs !== undefined) {
    const now = Date.now();
    isLive.current = startMs <= now && now < endMs;
  }
  useEffect(() => {
    if (startMs === undefined || endMs === undefined) return;
    const changes = [startMs, endMs].flatMap((timeMs) => {
      const waitMs = timeMs - Date.now();
      return waitMs > 0 ? [setTimeout(lookAgain, waitMs)] : [];
    });
    return () => changes.forEach(clearTimeout);
  }, [startMs, endMs]);
  return isLive.current;
}
