import { type RefObject, useEffect, useState } from 'react';
import { toFailure } from './browserFailure';
import { type BrowserStream, isStream, openFile, openStream } from './browserStream';
import { toUriSource } from './toUriSource';
import type { VideoViewProps } from './types';

/**
 * Opens the source of a video element, and releases it when the element unmounts. Returns null until the source has
 * loaded. `startAt` is the position at which the video starts, in seconds. The viewer can set it by seeking before the
 * source has loaded.
 */
export function useBrowserStream(
  video: RefObject<HTMLVideoElement | null>,
  subtitles: RefObject<HTMLElement | null>,
  props: RefObject<VideoViewProps>,
  startAt: RefObject<number | undefined>,
) {
  const [stream, setStream] = useState<BrowserStream | null>(null);
  useEffect(() => {
    const { source, drm, bufferConfig, onLoadStart } = props.current;
    const uriSource = toUriSource(source);
    const element = video.current;
    if (!element || !uriSource.uri) return;
    let isShown = true;
    let opened: BrowserStream | undefined;
    let hasFailed = false;
    const onFailure = (error: unknown) => {
      // Picture and sound can fail one after the other. After the first failure, the client may already be opening the
      // stream again, and would take the second one for a failure of the new attempt.
      if (isShown && !hasFailed) props.current.onError?.(toFailure(error));
      hasFailed = true;
    };
    onLoadStart?.();
    const opening = isStream(uriSource)
      ? openStream(element, uriSource, {
          drm,
          bufferConfig,
          onFailure,
          onBuffer: (isBuffering) => isShown && props.current.onBuffer?.(isBuffering),
          startAt: startAt.current,
          subtitles: subtitles.current,
        })
      : openFile(element, uriSource.uri, startAt.current);
    opening.then((result) => {
      opened = result;
      if (isShown) {
        setStream(result);
      } else {
        result.release();
      }
    }, onFailure);
    return () => {
      isShown = false;
      opened?.release();
    };
  }, [video, subtitles, props, startAt]);
  return stream;
}
