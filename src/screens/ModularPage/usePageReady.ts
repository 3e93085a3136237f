import { useEffect, useState } from 'react';
import { useReachability } from 'src/platform/reachability';
import { useViewerContentLoader } from './useViewerContentLoader';

/** The rows of a page come once it has begun to slide in: drawing them at once would hold it up. */
const SLIDE_START_MS = 50;

/** Tiles show without it: their rows and pictures come first. */
const VIEWER_CONTENT_AFTER_MS = 400;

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
    const timer = setTimeout(loadViewerContent, VIEWER_CONTENT_AFTER_MS);
    return () => clearTimeout(timer);
  }, [isReady, loadViewerContent]);
  return isReady;
}
