import { useEffect, useState } from 'react';

/** A little longer than a dialog takes to fade in. */
const APPEARING_MS = 350;

/** False until what was opened stands: a press before that was the second of a pair, meant for what stood in its place. */
export function useHasAppeared(isVisible = true, subject?: string): boolean {
  const [hasAppeared, setHasAppeared] = useState(false);
  // biome-ignore lint/correctness/useExhaustiveDependencies: another subject has to appear anew.
  useEffect(() => {
    if (!isVisible) return;
    const timer = setTimeout(() => setHasAppeared(true), APPEARING_MS);
    return () => {
      clearTimeout(timer);
      setHasAppeared(false);
    };
  }, [isVisible, subject]);
  return hasAppeared;
}
