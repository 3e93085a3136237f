import { useEffect, useState } from 'react';
import { ticker$ } from 'src/services/time/ticker';
import { getInitialProgress } from './progress';

/**
 * How much of a broadcast has elapsed, from 0 to 1. Times are seconds since the epoch. Without them, the result stays
 * 0.
 */
export function useAiredProgress(start: number | undefined, end: number | undefined, everyMs: number): number {
  const [progress, setProgress] = useState(0);
  useEffect(() => {
    if (!start || !end) {
      setProgress(0);
      return;
    }
    const ticks = ticker$(everyMs).subscribe(() => setProgress(getInitialProgress(start, end)));
    return () => ticks.unsubscribe();
  }, [start, end, everyMs]);
  return progress;
}
