import { useRef, useState } from 'react';
import { WebView } from 'react-native-webview';
import { openUrl } from '../linking';
import { isAndroid, isIos } from '../os';
import { isWebUrl } from './isWebUrl';
import type { WebPageViewProps } from './types';

export type { WebPageViewProps } from './types';

const ANY_ADDRESS = ['*'];

/** Addresses of frames whose content is a part of the page itself. */
const PART_OF_PAGE = /^(about|blob|data):/i;

/**
 * Some pages write links for Android as `intent://pay#Intent;scheme=mybank;…;end`. Returns such a link as `mybank://pay`,
 * because we don't let a page choose the other parts of an intent.
 */
const withoutIntent = (url: string) => url.replace(/^intent:(.*)#Intent;(?:.*;)?scheme=([^;]+);.*$/i, '$2:$1');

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
  const webView = useRef<WebView>(null);
  /** The address of the page that the user has reached. */
  const address = useRef('');
  const [restart, setRestart] = useState({ count: 0, url, page: url });
  const page = restart.url === url ? restart.page : url;
  /** Replaces the view with a new one, which opens the given page. */
  const restartAt = (target: string) => {
    hasLoaded.current = false;
    setRestart(({ count }) => ({ count: count + 1, url, page: isWebUrl(target) ? target : url }));
  };
  return (
    <WebView
      key={restart.count}
      ref={webView}
      source={{ uri: isWebUrl(page) ? page : 'about:blank' }}
      style={style}
      // On Android, a new incognito view deletes all cookies. After a restart, the page still needs those of its visit.
      incognito={incognito && restart.count === 0}
      cacheEnabled={!incognito}
      // Opens links to other apps, such as that of a bank. By default, the library first asks iOS whether the app exists,
      // and iOS denies this for every app that the build doesn't list.
      originWhitelist={ANY_ADDRESS}
      onShouldStartLoadWithRequest={({ url: target }) => {
        if (isWebUrl(target) || PART_OF_PAGE.test(target)) return true;
        openUrl(withoutIntent(target)).catch(() => {});
        // A web address may have redirected to the app. iOS has then reported the start of a load, but reports no end.
        if (hasLoaded.current) onLoadEnd?.();
        return false;
      }}
      onNavigationStateChange={(event) => {
        address.current = event.url;
        onNavigationChange?.(event.url, event.loading);
      }}
      onLoadStart={({ nativeEvent }) => {
        // Ignores events that don't start a load. Android also sends this event when a script of the loaded page adds
        // an entry to the history. `loading` is usually false then, and no `onLoadEnd` follows. iOS sends the event
        // only for real loads, but always with `loading` false.
        if (isIos() || nativeEvent.loading) onLoadStart?.();
      }}
      onLoad={() => onLoad?.()}
      onLoadEnd={() => {
        hasLoaded.current = true;
        onLoadEnd?.();
      }}
      onLoadProgress={({ nativeEvent }) => {
        onProgress?.(nativeEvent.url);
        // Calls `onLoadEnd` if `onLoadStart` was called for a mere history entry: on Android, `loading` is sometimes
        // true when a script adds one. The library then reports no end, only a progress of 1. During the first load, we
        // wait for the real end, because the progress can be 1 while a part of the page never arrives.
        if (isAndroid() && hasLoaded.current && nativeEvent.progress === 1) onLoadEnd?.();
      }}
      // iOS may end the page's process while the user is in another app, for example to confirm a payment. Without this,
      // the page would stay white.
      onContentProcessDidTerminate={() => webView.current?.reload()}
      // Android does the same, but then the view can't be used any more.
      onRenderProcessGone={() => restartAt(address.current)}
      onError={({ nativeEvent }) => onError?.(nativeEvent.code)}
      onHttpError={({ nativeEvent }) => {
        const isReopened = page !== url && page === nativeEvent.url && !hasLoaded.current;
        // A page that was the response to a form can't be opened by its address. The visit then begins again.
        if (isReopened) restartAt(url);
        else onHttpError?.(nativeEvent.statusCode, nativeEvent.url);
      }}
    />
  );
}
