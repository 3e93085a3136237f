import { useEffect, useImperativeHandle, useReducer, useRef, useState } from 'react';
import { PixelRatio } from 'react-native';
import Video, { type SelectedTrackType, type VideoRef } from 'react-native-video';
import { externalPlayback } from '../airPlay/externalPlayback';
import { isAndroid, isIos } from '../os';
import { useVideoWindow } from '../pictureInPicture/useVideoWindow';
import { androidTextSelection } from './androidTextSelection';
import { streamStart } from './streamStart';
import { toAddress } from './toAddress';
import { toNativeSource } from './toNativeSource';
import type { TrackSelection, VideoLoad, VideoTextStyle, VideoTrack, VideoViewProps } from './types';
import { useAndroidPause } from './useAndroidPause';
import { useFailures } from './useFailures';
import { useIosPlayback } from './useIosPlayback';
import { useManifest } from './useManifest';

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

/**
 * Android counts the padding in pixels. iOS takes none, and looks at the opacity only as a stream opens: subtitles that were
 * hidden then would never come back. There, hidden subtitles are turned off instead.
 */
const toSubtitleStyle = ({ paddingBottom = 0, ...style }: VideoTextStyle = {}) =>
  isIos() ? undefined : { ...style, paddingBottom: PixelRatio.getPixelSizeForLayoutSize(paddingBottom) };

const iosTextSelection = (selection: TrackSelection, style?: VideoTextStyle): TrackSelection =>
  style?.opacity === 0 ? { type: 'disabled' } : selection;

function PhoneVideo({ renew, ...props }: VideoViewProps & { renew(): void }) {
  const video = useRef<VideoRef>(null);
  const smallWindow = useVideoWindow(video, props, renew);
  const failures = useFailures(props);
  const androidPause = useAndroidPause(smallWindow.followPause);

  const [isOnAirPlay, setOnAirPlay] = useState(false);
  useEffect(() => {
    if (!isOnAirPlay) return undefined;
    externalPlayback.tell(true);
    // iOS says nothing as the view goes, and tells the next one anew.
    return () => externalPlayback.tell(false);
  }, [isOnAirPlay]);

  const iosPlayback = useIosPlayback({
    // On AirPlay the rate is 0 also while the receiver waits for data.
    isMeantToPlay: () => !props.paused && !isOnAirPlay && !failures.isBeyondHelp(),
    isInSmallWindow: smallWindow.isOpen,
    onInterruption: () => props.onAudioInterruption?.(),
  });
  const startsAt = useRef<number>(undefined);
  const manifest = useManifest(props, () => startsAt.current);
  useImperativeHandle(props.ref, () => ({
    seek: (seconds, tolerance) => video.current?.seek(iosPlayback.beginSeek(seconds), tolerance),
    preview: manifest.preview,
  }));

  const [{ audioTracks, textTracks }, setTracks] = useState(NO_TRACKS);
  const { audioTrack = SYSTEM, textTrack = SYSTEM } = props;

  return (
    <Video
      ref={video}
      source={toNativeSource(props.source, failures.drm, props.bufferConfig)}
      style={props.style}
      muted={props.muted}
      disableFocus={props.letsMusicPlay}
      allowsExternalPlayback={!props.letsMusicPlay}
      paused={props.paused}
      repeat={props.repeats}
      poster={props.poster ? { source: { uri: props.poster }, resizeMode: 'cover' } : undefined}
      resizeMode={props.cover ? 'cover' : 'contain'}
      ignoreSilentSwitch="ignore"
      playWhenInactive
      playInBackground={props.playsInBackground}
      enterPictureInPictureOnLeave={smallWindow.isAllowed}
      selectedAudioTrack={toSelection(audible(audioTrack, audioTracks))}
      selectedTextTrack={toSelection(
        isAndroid() ? androidTextSelection(textTrack, textTracks) : iosTextSelection(textTrack, props.textStyle),
      )}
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
        iosPlayback.followPosition(load.currentTime);
        setTracks(load);
        props.onLoad?.({ ...load, nielsenDuration: load.duration });
      }}
      onProgress={(progress) => {
        iosPlayback.followPosition(progress.currentTime);
        startsAt.current = streamStart(progress);
        manifest.followPosition(progress.currentTime);
        props.onProgress?.({ ...progress, contentTime: progress.currentTime });
      }}
      onBuffer={({ isBuffering }) => props.onBuffer?.(isBuffering)}
      onSeek={({ currentTime, seekTime }) => {
        iosPlayback.followSeek(seekTime);
        iosPlayback.followPosition(currentTime);
        props.onSeek?.(currentTime);
      }}
      onBandwidthUpdate={({ bitrate }) => {
        // iOS says -1 for a rate that it doesn't know.
        if (bitrate > 0) props.onBandwidth?.(bitrate);
      }}
      onPlaybackRateChange={({ playbackRate }) => {
        androidPause.followRate(playbackRate);
        iosPlayback.followRate(playbackRate);
        props.onPlaybackRate?.(playbackRate);
      }}
      onReadyForDisplay={androidPause.followReadiness}
      onAudioBecomingNoisy={() => props.onAudioInterruption?.()}
      onAudioFocusChanged={({ hasAudioFocus }) => {
        if (!hasAudioFocus) props.onAudioInterruption?.();
      }}
      onPictureInPictureStatusChanged={({ isActive }) => smallWindow.followStatus(isActive)}
      onRestoreUserInterfaceForPictureInPictureStop={smallWindow.confirmReturn}
      onExternalPlaybackChange={({ isExternalPlaybackActive }) => setOnAirPlay(isExternalPlaybackActive)}
      onEnd={() => props.onEnd?.()}
      onError={failures.onError}
    />
  );
}

/** Each opening of a stream gets a component of its own: what is known of one holds for no other. */
export function VideoView(props: VideoViewProps) {
  const [renewals, renew] = useReducer((count) => count + 1, 0);
  const opening = `${props.attempt ?? 0} ${renewals} ${toAddress(props.source).uri}`;
  return <PhoneVideo key={opening} {...props} renew={renew} />;
}
