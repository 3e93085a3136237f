import { useEffect, useState } from 'react';

/** A little longer than a dialog takes to fade in. */
const APPEARING_MS = 350;

/**
 * Returns false until a dialog has fully appeared. The dialog must ignore earlier presses: they may be the second press
 * of a double tap on what was visible before. A dialog with a new `subject` counts as a new one.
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
  // After a change of `subject`, the result must be false at once. The effect resets `appeared` only after rendering,
  // when the second press of a double tap may already have come through.
  return !!appeared && appeared.subject === subject;
}
