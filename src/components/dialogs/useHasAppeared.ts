import { useEffect, useState } from 'react';

/** A little longer than a dialog takes to fade in. */
const APPEARING_MS = 350;

/** False until the dialog stands: a press before that was meant for what stood in its place. */
export function useHasAppeared(): boolean {
  const [hasAppeared, setHasAppeared] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setHasAppeared(true), APPEARING_MS);
    return () => clearTimeout(timer);
  }, []);
  return hasAppeared;
}
