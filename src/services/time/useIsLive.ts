import { useEffect, useState } from 'react';

const isBetween = (startMs: number, endMs: number) => startMs <= Date.now() && Date.now() < endMs;

/** Whether the present lies between two times, in milliseconds. It changes by itself at both. */
export function useIsLive(startMs?: number, endMs?: number): boolean {
  const [isLive, setIsLive] = useState(() => !!startMs && !!endMs && isBetween(startMs, endMs));
  useEffect(() => {
    if (startMs === undefined || endMs === undefined) return;
    setIsLive(isBetween(startMs, endMs));
    const changes = [startMs, endMs].flatMap((timeMs) => {
      const waitMs = timeMs - Date.now();
      return waitMs > 0 ? [setTimeout(() => setIsLive(timeMs === startMs), waitMs)] : [];
    });
    return () => changes.forEach(clearTimeout);
  }, [startMs, endMs]);
  return isLive;
}
