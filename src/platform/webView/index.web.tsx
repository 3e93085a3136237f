import { useEffect, useRef } from 'react';
import { View } from 'react-native';
import { useLatest } from '../react/useLatest';
import { isWebUrl } from './isWebUrl';
import type { WebPageViewProps } from './types';

export type { WebPageViewProps } from './types';

interface FramedPage {
  url: string;
  status: number;
}

/**
 * Reads the address and the status of the page in the frame. Returns null for a page of another origin, which the
 * browser doesn't let us read.
 */
function readPage(frame: HTMLIFrameElement): FramedPage | null {
  try {
    const { location, performance } = frame.contentWindow as Window & typeof globalThis;
    const [entry] = performance.getEntriesByType('navigation') as (PerformanceNavigationTiming & {
      responseStatus?: number;
    })[];
    return { url: location.href, status: entry?.responseStatus ?? 200 };
  } catch {
    return null;
  }
}

/** The error code on phones for a page that couldn't be loaded. */
const NOT_LOADED = -1;

const isOwnPage = (url: string) => URL.canParse(url) && new URL(url).origin === location.origin;

/** A framed page that was clicked receives all key events. This passes on Escape, which acts as the back key. */
function passOnEscape({ key }: KeyboardEvent) {
  if (key === 'Escape') window.dispatchEvent(new KeyboardEvent('keydown', { key }));
}

export function WebPageView({ url, style, ...handlers }: WebPageViewProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  const latest = useLatest(handlers);

  // biome-ignore lint/correctness/useExhaustiveDependencies: another address is another page to load
  useEffect(() => {
    latest.current.onLoadStart?.();
  }, [url]);

  const onFrameLoad = () => {
    const page = frame.current && readPage(frame.current);
    if (page) {
      frame.current?.contentWindow?.addEventListener('keydown', passOnEscape);
      latest.current.onNavigationChange?.(page.url, false);
      latest.current.onProgress?.(page.url);
      frame.current?.contentWindow?.addEventListener('pagehide', () => latest.current.onLoadStart?.());
    }
    if (page && page.status >= 400) latest.current.onHttpError?.(page.status, page.url);
    // The browser lets us read every page on the client's own origin. If we can't read such a page, it hasn't loaded,
    // and the frame shows the browser's own error page.
    if (!page && isOwnPage(url)) latest.current.onError?.(NOT_LOADED);
    latest.current.onLoad?.();
    latest.current.onLoadEnd?.();
  };

  return (
    <View style={[{ flex: 1 }, style]}>
      <iframe
        ref={frame}
        title="Web page"
        src={isWebUrl(url) ? url : 'about:blank'}
        // `allow-top-navigation` is missing on purpose: with it, the page could replace the whole client.
        sandbox="allow-forms allow-popups allow-same-origin allow-scripts"
        onLoad={onFrameLoad}
        style={{ flex: 1, width: '100%', height: '100%', border: 0 }}
      />
    </View>
  );
}
