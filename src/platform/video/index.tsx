import { useImperativeHandle, useRef, useState } from 'react';
import { PixelRatio } from 'react-native';
import Video, { type SelectedTrackType, type VideoRef } from 'react-native-video';
import { externalPlayback } from '../airPlay/externalPlayback';
import { isAndroid, isIos } from '../os';
import { useVideoWindow } from '../pictureInPicture/useVideoWindow';
import { androidTextSelection } from './androidTextSelection';
import { toAddress } from './toAddress';
import { toNativeSource } from './toNativeSource';
import type { TrackSelection, VideoLoad, VideoTextStyle, VideoTrack, VideoViewProps } from './types';
import { useFailures } from './useFailures';

export type * from './types';

/** A phone has all that it needs to play. */
export const prepareVideo = (): void => {};

const SYSTEM: TrackSelection = { type: 'system' };

const NO_TRACKS: Pick<VideoLoad, 'audioTracks' | 'textTracks'> = { audioTracks: [], textTracks: [] };

/** A choice may be left from a stream with more tracks. A number that this one lacks would switch the sound off. */
const audible = (selection: TrackSelection, tracks: readonly VideoTrack[]) =>
  selection.type !== 'index' || tracks.some(({ index }) => index === selection.value) ? selection : SYSTEM;

const toSelection = (selection: TrackSelection) => ({
  type: selection.type as SelectedTrackType,
  value: selection.value,
});

const toSubtitleStyle = ({ paddingBottom = 0, ...style }: VideoTextStyle = {}) => ({
  ...style,
  paddingBottom: PixelRatio.getPixelSizeForLayoutSize(paddingBottom),
  // By itself the padding counts from the picture's edge, which on a standing phone is far from the view's.
  subtitlesFollowVideo: !paddingBottom,
});

function PhoneVideo(props: VideoViewProps) {
  const video = useRef<VideoRef>(null);
  useImperativeHandle(props.ref, () => ({ seek: (seconds, tolerance) => video.current?.seek(seconds, tolerance) }), []);
  const smallWindow = useVideoWindow(video, props.allowsPictureInPicture);
  const failures = useFailures(props);

  const [{ audioTracks, textTracks }, setTracks] = useState(NO_TRACKS);
  const { audioTrack = SYSTEM, textTrack = SYSTEM } = props;

  return (
    <Video
      ref={video}
      source={toNativeSource(props.source, failures.drm, props.bufferConfig)}
      style={props.style}
      muted={props.muted}
      disableFocus={props.letsMusicPlay}
      paused={props.paused}
      repeat={props.repeats}
      poster={props.poster ? { source: { uri: props.poster }, resizeMode: 'cover' } : undefined}
      resizeMode={props.cover ? 'cover' : 'contain'}
      ignoreSilentSwitch="ignore"
      playWhenInactive
      playInBackground={props.playsInBackground}
      enterPictureInPictureOnLeave={smallWindow.isAllowed}
      selectedAudioTrack={toSelection(audible(audioTrack, audioTracks))}
      selectedTextTrack={toSelection(isAndroid() ? androidTextSelection(textTrack, textTracks) : textTrack)}
      subtitleStyle={toSubtitleStyle(props.textStyle)}
      controlsStyles={{ hideLiveBadge: true }}
      // iOS lets the screen sleep in a pause by itself.
      preventsDisplaySleepDuringVideoPlayback={isIos() || !props.paused}
      maxBitRate={props.maxBitRate}
      progressUpdateInterval={1000}
      reportBandwidth={props.onBandwidth !== undefined}
      onLoadStart={() => props.onLoadStart?.()}
      onLoad={(load) => {
        if (failures.isBeyondHelp()) return;
        setTracks(load);
        props.onLoad?.({ ...load, nielsenDuration: load.duration });
      }}
      onProgress={(progress) => props.onProgress?.({ ...progress, contentTime: progress.currentTime })}
      onBuffer={({ isBuffering }) => props.onBuffer?.(isBuffering)}
      onSeek={({ currentTime }) => props.onSeek?.(currentTime)}
      onBandwidthUpdate={({ bitrate }) => props.onBandwidth?.(bitrate)}
      onPlaybackRateChange={({ playbackRate }) => props.onPlaybackRate?.(playbackRate)}
      onAudioBecomingNoisy={() => props.onAudioInterruption?.()}
      onAudioFocusChanged={({ hasAudioFocus }) => {
        if (!hasAudioFocus) props.onAudioInterruption?.();
      }}
      onPictureInPictureStatusChanged={({ isActive }) => {
        smallWindow.tellActive(isActive);
        props.onPictureInPicture?.(isActive);
      }}
      onRestoreUserInterfaceForPictureInPictureStop={smallWindow.confirmReturn}
      onExternalPlaybackChange={({ isExternalPlaybackActive }) => externalPlayback.tell(isExternalPlaybackActive)}
      onEnd={() => props.onEnd?.()}
      onError={failures.onError}
    />
  );
}

/** Each opening of a stream gets a component of its own: what is known of one holds for no other. */
export function VideoView(props: VideoViewProps) {
  return <PhoneVideo key={`${props.attempt ?? 0} ${toAddress(props.source).uri}`} {...props} />;
}
