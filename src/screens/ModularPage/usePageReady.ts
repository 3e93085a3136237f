import { useEffect, useState } from 'react';
import { useReachability } from 'src/platform/reachability';
import { useViewerContentLoader } from './useViewerContentLoader';

/** The rows of a page come once it has begun to slide in: drawing them at once would hold it up. */
const SLIDE_START_MS = 50;

/** Whether a page shows its rows. They go with the connection, and load from the start when it is back. */
export function usePageReady(isRoot: boolean): boolean {
  const loadViewerContent = useViewerContentLoader();
  const { isConnected } = useReachability();
  // A tab's own page doesn't slide.
  const [isInPlace, setInPlace] = useState(isRoot);
  useEffect(() => {
    if (isInPlace) return;
    const start = setTimeout(() => setInPlace(true), SLIDE_START_MS);
    return () => clearTimeout(start);
  }, [isInPlace]);

  const isReady = isInPlace && isConnected !== false;
  useEffect(() => {
    if (!isReady) return;
    const frame = requestAnimationFrame(loadViewerContent);
    return () => cancelAnimationFrame(frame);
  }, [isReady, loadViewerContent]);
  return isReady;
}
