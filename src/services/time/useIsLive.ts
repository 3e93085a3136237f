import { useEffect, useReducer, useRef } from 'react';
import { onForeground } from 'src/platform/appState/onForeground';

/** The longest delay of `setTimeout`. With a longer one, the timer would run at once. */
const MAX_DELAY_MS = 2 ** 31 - 1;

/**
 * Whether the current time is between two times, in milliseconds since the epoch. The component renders again at both
 * times.
 */
export function useIsLive(startMs?: number, endMs?: number): boolean {
  const [looks, lookAgain] = useReducer((looks: number) => looks + 1, 0);
  // While one of the times is missing, the last result stays.
  const isLive = useRef(false);
  if (startMs !== undefined && endMs !== undefined) {
    const now = Date.now();
    isLive.current = startMs <= now && now < endMs;
  }
  // `looks` changes when a timer fires and when the user returns to the app. Each change sets new timers. The old ones
  // are late after the device has slept, because timers stand still during that time.
  // biome-ignore lint/correctness/useExhaustiveDependencies: `looks` only makes the effect run again
  useEffect(() => {
    if (startMs === undefined || endMs === undefined) return;
    const changes = [startMs, endMs].flatMap((timeMs) => {
      const waitMs = timeMs - Date.now();
      return waitMs > 0 ? [setTimeout(lookAgain, Math.min(waitMs, MAX_DELAY_MS))] : [];
    });
    // Most programmes in the guide have ended, so their result can't change any more.
    if (changes.length === 0) return;
    const unsubscribe = onForeground(lookAgain);
    return () => {
      changes.forEach(clearTimeout);
      unsubscribe();
    };
  }, [startMs, endMs, looks]);
  return isLive.current;
}
