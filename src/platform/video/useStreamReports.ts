import { type RefObject, useEffect } from 'react';
import type { BrowserStream } from './browserStream';
import type { VideoViewProps } from './types';

const PROGRESS_MS = 1000;

/** Calls `onLoad` when the stream has loaded, and then reports its progress. */
export function useStreamReports(
  video: RefObject<HTMLVideoElement | null>,
  stream: BrowserStream | null,
  props: RefObject<VideoViewProps>,
) {
  useEffect(() => {
    const element = video.current;
    if (!element || !stream) return;
    const times = () => {
      const { origin, end } = stream.seekRange();
      const { buffered, currentTime } = element;
      return {
        currentTime: currentTime - origin,
        contentTime: currentTime - origin,
        playableDuration: (buffered.length > 0 ? buffered.end(buffered.length - 1) : currentTime) - origin,
        seekableDuration: end - origin,
      };
    };
    const { currentTime, seekableDuration } = times();
    props.current.onLoad?.({
      currentTime,
      duration: seekableDuration,
      nielsenDuration: seekableDuration,
      naturalSize: { width: element.videoWidth, height: element.videoHeight },
      audioTracks: stream.audioTracks,
      textTracks: stream.textTracks,
    });
    const ticker = setInterval(() => {
      // Reports no progress while the video is paused or waits for data. While it waits, the library sets
      // `playbackRate` to 0. Positions in a live stream count from its start, which moves on all the time. So the
      // position changes even if the video stands still, and the video would seem to play.
      if (element.paused || !element.playbackRate) return;
      props.current.onProgress?.(times());
      const bitRate = stream.bandwidth();
      if (bitRate !== null) props.current.onBandwidth?.(bitRate);
    }, PROGRESS_MS);
    const onSeeked = () => props.current.onSeek?.(times().currentTime);
    element.addEventListener('seeked', onSeeked);
    return () => {
      clearInterval(ticker);
      element.removeEventListener('seeked', onSeeked);
    };
  }, [video, stream, props]);
}
