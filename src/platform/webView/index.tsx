import { useRef } from 'react';
import { WebView } from 'react-native-webview';
import { isAndroid, isIos } from '../os';
import { isWebAddress } from './isWebAddress';
import type { WebPageViewProps } from './types';

export type { WebPageViewProps } from './types';

export function WebPageView({
  url,
  style,
  incognito,
  onNavigationChange,
  onLoadStart,
  onLoad,
  onLoadEnd,
  onProgress,
  onError,
  onHttpError,
}: WebPageViewProps) {
  const hasLoaded = useRef(false);
  return (
    <WebView
      source={{ uri: isWebAddress(url) ? url : 'about:blank' }}
      style={style}
      incognito={incognito}
      onNavigationStateChange={(event) => onNavigationChange?.(event.url, event.loading)}
      onLoadStart={({ nativeEvent }) => {
        // Android reports each new entry in the history, also one that a loaded page's script makes, which has no end.
        // iOS reports real loads only, and before they count as loading.
        if (isIos() || nativeEvent.loading) onLoadStart?.();
      }}
      onLoad={() => onLoad?.()}
      onLoadEnd={() => {
        hasLoaded.current = true;
        onLoadEnd?.();
      }}
      onLoadProgress={({ nativeEvent }) => {
        onProgress?.(nativeEvent.url);
        // On Android an entry of a loaded page's script may count as loading, and nothing else tells that it no longer does.
        // The first page says this before its end, which may never come.
        if (isAndroid() && hasLoaded.current && nativeEvent.progress === 1) onLoadEnd?.();
      }}
      onError={({ nativeEvent }) => onError?.(nativeEvent.code)}
      onHttpError={({ nativeEvent }) => onHttpError?.(nativeEvent.statusCode)}
    />
  );
}
