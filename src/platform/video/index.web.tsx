import { useEffect, useImperativeHandle, useRef, useState } from 'react';
import { View } from 'react-native';
import { type BrowserStream, fileFailure, isStream, openFile, openStream, toFailure } from './browserStream';
import type { VideoAddress, VideoSource, VideoViewProps } from './types';

export type * from './types';

const PROGRESS_MS = 1000;

/** The browser's bundler gives a file of the build as its address. */
const toAddress = (source: VideoSource): VideoAddress =>
  typeof source === 'object' ? source : { uri: String(source) };

/** A page may not start with sound before it was touched: then the video starts without. */
async function play(video: HTMLVideoElement) {
  try {
    await video.play();
  } catch (error) {
    if ((error as DOMException).name === 'NotAllowedError' && !video.muted) {
      video.muted = true;
      await video.play().catch(() => {});
    }
  }
}

function useBrowserStream(video: React.RefObject<HTMLVideoElement | null>, props: React.RefObject<VideoViewProps>) {
  const [stream, setStream] = useState<BrowserStream | null>(null);
  useEffect(() => {
    const { source, drm, onLoadStart } = props.current;
    const address = toAddress(source);
    const element = video.current;
    if (!element || !address.uri) return;
    let isShown = true;
    let opened: BrowserStream | undefined;
    const reportFailure = (error: unknown) => {
      if (isShown) props.current.onError?.(toFailure(error));
    };
    onLoadStart?.();
    const opening = isStream(address)
      ? openStream(element, address, drm, reportFailure)
      : openFile(element, address.uri);
    opening.then((result) => {
      opened = result;
      if (isShown) {
        setStream(result);
      } else {
        result.release();
      }
    }, reportFailure);
    return () => {
      isShown = false;
      opened?.release();
    };
  }, [video, props]);
  return stream;
}

function BrowserVideo(props: VideoViewProps) {
  const { muted = false, paused = false, cover = false, audioTrack, textTrack, maxBitRate = 0 } = props;
  const video = useRef<HTMLVideoElement>(null);
  const latest = useRef(props);
  latest.current = props;
  const stream = useBrowserStream(video, latest);

  useImperativeHandle(
    props.ref,
    () => ({
      seek(seconds) {
        if (video.current && stream) video.current.currentTime = stream.seekRange().start + seconds;
      },
    }),
    [stream],
  );

  useEffect(() => {
    const element = video.current;
    if (!element || !stream) return;
    const times = () => {
      const { start, end } = stream.seekRange();
      const { buffered, currentTime } = element;
      return {
        currentTime: currentTime - start,
        playableDuration: (buffered.length > 0 ? buffered.end(buffered.length - 1) : currentTime) - start,
        seekableDuration: end - start,
      };
    };
    const { currentTime, seekableDuration } = times();
    latest.current.onLoad?.({
      currentTime,
      duration: seekableDuration,
      naturalSize: { width: element.videoWidth, height: element.videoHeight },
      audioTracks: stream.audioTracks,
      textTracks: stream.textTracks,
    });
    const ticker = setInterval(() => {
      if (!element.paused) {
        latest.current.onProgress?.(times());
        const bitRate = stream.bandwidth();
        if (bitRate !== null) latest.current.onBandwidth?.(bitRate);
      }
    }, PROGRESS_MS);
    const onSeeked = () => latest.current.onSeek?.(times().currentTime);
    element.addEventListener('seeked', onSeeked);
    return () => {
      clearInterval(ticker);
      element.removeEventListener('seeked', onSeeked);
    };
  }, [stream]);

  useEffect(() => {
    if (video.current && stream) {
      if (paused) {
        video.current.pause();
      } else {
        play(video.current);
      }
    }
  }, [stream, paused]);

  const { type: audioType = 'system', value: audioValue } = audioTrack ?? {};
  useEffect(() => stream?.selectAudio({ type: audioType, value: audioValue }), [stream, audioType, audioValue]);
  const { type: textType = 'system', value: textValue } = textTrack ?? {};
  useEffect(() => stream?.selectText({ type: textType, value: textValue }), [stream, textType, textValue]);
  useEffect(() => stream?.limitBitRate(maxBitRate), [stream, maxBitRate]);

  return (
    <View style={props.style}>
      <video
        ref={video}
        muted={muted}
        playsInline
        disablePictureInPicture
        onWaiting={() => props.onBuffer?.(true)}
        onPlaying={() => props.onBuffer?.(false)}
        onEnded={() => props.onEnd?.()}
        onError={({ currentTarget }) => {
          // The stream engine reports its own failures, with the reason.
          if (!isStream(toAddress(props.source))) props.onError?.(fileFailure(currentTarget));
        }}
        style={{ width: '100%', height: '100%', objectFit: cover ? 'cover' : 'contain' }}
      />
    </View>
  );
}

/** Each address gets an element of its own, so that a stream still loading cannot disturb the next one. */
export function VideoView(props: VideoViewProps) {
  return <BrowserVideo key={toAddress(props.source).uri} {...props} />;
}
