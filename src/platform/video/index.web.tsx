import { useEffect, useImperativeHandle, useLayoutEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { useLatest } from '../react/useLatest';
import { fileFailure } from './browserFailure';
import { isStream } from './browserStream';
import { SubtitleBox } from './SubtitleBox';
import { seekTarget } from './seekTarget';
import { startVideo } from './startVideo';
import { toUriSource } from './toUriSource';
import type { TrackSelection, VideoViewProps } from './types';
import { useBrowserStream } from './useBrowserStream';
import { useManifest } from './useManifest';
import { useOwnChanges } from './useOwnChanges';
import { useSimulatedEvents } from './useSimulatedEvents';
import { useStreamReports } from './useStreamReports';

export { prepareVideo } from './browserStream';
export type * from './types';

const SYSTEM: TrackSelection = { type: 'system' };

function BrowserVideo(props: VideoViewProps) {
  const { muted = false, paused = false, cover = false, maxBitRate = 0 } = props;
  const video = useRef<HTMLVideoElement>(null);
  const subtitles = useRef<HTMLDivElement>(null);
  const [aspectRatio, setAspectRatio] = useState(16 / 9);
  const startAt = useRef<number>(undefined);
  const manifest = useManifest(props, () => stream?.startsAt());
  const latest = useLatest<VideoViewProps>({
    ...props,
    onProgress(progress) {
      manifest.onPositionChange(progress.currentTime);
      props.onProgress?.(progress);
    },
  });
  const stream = useBrowserStream(video, subtitles, latest, startAt);
  useStreamReports(video, stream, latest);
  useSimulatedEvents(latest);

  useImperativeHandle(
    props.ref,
    () => ({
      seek(seconds) {
        if (stream) stream.seek(seekTarget(seconds, stream.seekRange()));
        else startAt.current = seconds;
      },
      preview: manifest.preview,
    }),
    [stream, manifest.preview],
  );

  const reportOwnChange = useOwnChanges(video, !!stream, props);

  // In a layout effect, so that the element never lags behind `paused`. `reportOwnChange` would take the difference for
  // a change by the browser.
  useLayoutEffect(() => {
    const element = video.current;
    if (!element || !stream) return;
    if (paused) {
      element.pause();
    } else {
      startVideo(element).then((isAllowed) => isAllowed || reportOwnChange());
    }
  }, [stream, paused, reportOwnChange]);

  const { type: audioType, value: audioValue } = props.audioTrack ?? SYSTEM;
  useEffect(() => stream?.selectAudio({ type: audioType, value: audioValue }), [stream, audioType, audioValue]);
  const { type: textType, value: textValue } = props.textTrack ?? SYSTEM;
  useEffect(() => stream?.selectText({ type: textType, value: textValue }), [stream, textType, textValue]);
  useEffect(() => stream?.limitBitRate(maxBitRate), [stream, maxBitRate]);

  return (
    <View style={props.style}>
      <video
        ref={video}
        muted={muted}
        loop={props.repeats}
        poster={props.poster}
        playsInline
        disablePictureInPicture
        onLoadedMetadata={({ currentTarget: { videoWidth, videoHeight } }) => {
          if (videoHeight) setAspectRatio(videoWidth / videoHeight);
        }}
        onWaiting={() => props.onBuffer?.(true)}
        onPlaying={() => {
          props.onBuffer?.(false);
          props.onPlaybackRate?.(1);
        }}
        onPlay={reportOwnChange}
        onPause={() => {
          props.onPlaybackRate?.(0);
          reportOwnChange();
        }}
        onEnded={() => props.onEnd?.()}
        onError={({ currentTarget }) => {
          // The streaming library reports its errors by itself, with the reason.
          if (!isStream(toUriSource(props.source))) props.onError?.(fileFailure(currentTarget));
        }}
        style={{ width: '100%', height: '100%', objectFit: cover ? 'cover' : 'contain' }}
      />
      <SubtitleBox ref={subtitles} aspectRatio={aspectRatio} style={props.textStyle} />
    </View>
  );
}

/** Each address gets its own video element, so that a stream that is still loading can't disturb the next one. */
export function VideoView(props: VideoViewProps) {
  return <BrowserVideo key={`${props.attempt ?? 0} ${toUriSource(props.source).uri}`} {...props} />;
}
