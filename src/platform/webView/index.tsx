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
        // Android also reports a new entry in the history that a script of the loaded page has made. That entry doesn't
        // count as loading, and no `onLoadEnd` follows. iOS only reports real loads, but before they count as loading.
        if (isIos() || nativeEvent.loading) onLoadStart?.();
      }}
      onLoad={() => onLoad?.()}
      onLoadEnd={() => {
        hasLoaded.current = true;
        onLoadEnd?.();
      }}
      onLoadProgress={({ nativeEvent }) => {
        onProgress?.(nativeEvent.url);
        // On Android, a history entry of a loaded page's script may count as loading, and only the full progress tells
        // that it has ended. During the first load we wait for the real end instead, because the progress can be full
        // while a part of the page never arrives.
        if (isAndroid() && hasLoaded.current && nativeEvent.progress === 1) onLoadEnd?.();
      }}
      onError={({ nativeEvent }) => onError?.(nativeEvent.code)}
      onHttpError={({ nativeEvent }) => onHttpError?.(nativeEvent.statusCode)}
    />
  );
}
