import { useEffect, useState } from 'react';
import { useReachability } from 'src/platform/reachability';
import { useViewerContentLoader } from './useViewerContentLoader';

/**
 * How long a page waits before it renders its rows. After this time, the page has begun to slide in. Rendering the rows
 * earlier would delay the animation.
 */
const SLIDE_START_MS = 50;

/**
 * The time between rendering the rows and loading the data about the viewer. The tiles don't need this data at once, so
 * rows and pictures load first.
 */
const VIEWER_CONTENT_AFTER_MS = 400;

/**
 * Returns whether a page may render its rows. It is false before the page has begun to slide in, and while there is no
 * connection. When the connection is back, the rows are mounted again and load anew.
 */
export function usePageReady(isRoot: boolean): boolean {
  const loadViewerContent = useViewerContentLoader();
  const { isConnected } = useReachability();
  // The first page of a tab appears without an animation.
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
