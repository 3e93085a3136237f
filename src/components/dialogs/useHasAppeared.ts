import { useEffect, useState } from 'react';

/** A little longer than a dialog takes to fade in. */
const APPEARING_MS = 350;

/**
 * Returns false until a dialog has fully appeared. An earlier press is the second one of a double tap, and was meant
 * for what was in this place before. A dialog with a new `subject` has to appear again.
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
  // Compared while rendering, because the effect would run too late to catch the second press.
  return !!appeared && appeared.subject === subject;
}
