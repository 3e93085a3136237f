import { useImperativeHandle, useRef } from 'react';
import Video, { type DRMType, type SelectedTrackType, type VideoRef } from 'react-native-video';
import { engineFailure } from './engineFailure';
import type { TrackSelection, VideoViewProps } from './types';

export type * from './types';

const toSelection = (selection: TrackSelection = { type: 'system' }) => ({
  type: selection.type as SelectedTrackType,
  value: selection.value,
});

export function VideoView(props: VideoViewProps) {
  const { source, drm } = props;
  const video = useRef<VideoRef>(null);
  useImperativeHandle(props.ref, () => ({ seek: (seconds) => video.current?.seek(seconds) }), []);

  const address = typeof source === 'string' ? { uri: source } : source;
  return (
    <Video
      ref={video}
      // A file of the build is a number, which the player takes in place of an address.
      source={
        typeof address === 'number'
          ? { uri: address as unknown as string }
          : { ...address, drm: drm && { ...drm, type: drm.type as DRMType } }
      }
      style={props.style}
      muted={props.muted}
      paused={props.paused}
      resizeMode={props.cover ? 'cover' : 'contain'}
      ignoreSilentSwitch="ignore"
      playWhenInactive
      playInBackground={props.playsInBackground}
      enterPictureInPictureOnLeave={props.allowsPictureInPicture}
      selectedAudioTrack={toSelection(props.audioTrack)}
      selectedTextTrack={toSelection(props.textTrack)}
      maxBitRate={props.maxBitRate}
      progressUpdateInterval={1000}
      reportBandwidth={props.onBandwidth !== undefined}
      onLoadStart={() => props.onLoadStart?.()}
      onLoad={(load) => props.onLoad?.(load)}
      onProgress={(progress) => props.onProgress?.(progress)}
      onBuffer={({ isBuffering }) => props.onBuffer?.(isBuffering)}
      onSeek={({ currentTime }) => props.onSeek?.(currentTime)}
      onBandwidthUpdate={({ bitrate }) => props.onBandwidth?.(bitrate)}
      onPictureInPictureStatusChanged={({ isActive }) => props.onPictureInPicture?.(isActive)}
      onEnd={() => props.onEnd?.()}
      onError={(failure) => props.onError?.(engineFailure(failure))}
    />
  );
}
