import { WebView } from 'react-native-webview';
import { isIos } from '../os';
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
      onLoadEnd={() => onLoadEnd?.()}
      onLoadProgress={({ nativeEvent }) => onProgress?.(nativeEvent.url)}
      onError={({ nativeEvent }) => onError?.(nativeEvent.code)}
      onHttpError={({ nativeEvent }) => onHttpError?.(nativeEvent.statusCode)}
    />
  );
}
