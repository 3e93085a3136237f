import { useEffect, useState } from 'react';

/** A little longer than a dialog takes to fade in. */
const APPEARING_MS = 350;

/**
 * False until what was opened stands: a press before that was the second of a pair, meant for what stood in its place. A
 * dialog with another subject has to appear anew.
 */
export function useHasAppeared(isVisible = true, subject?: string): boolean {
  const [appeared, setAppeared] = useState<{ subject?: string }>();
  useEffect(() => {
    if (!isVisible) return;
    const timer = setTimeout(() => setAppeared({ subject }), APPEARING_MS);
    return () => {
      clearTimeout(timer);
      setAppeared(undefined);
    };
  }, [isVisible, subject]);
  // Compared here, since the effect runs too late for the second press.
  return !!appeared && appeared.subject === subject;
}
