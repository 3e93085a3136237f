import { useEffect, useImperativeHandle, useReducer, useRef, useState } from 'react';
import { PixelRatio } from 'react-native';
import Video, { type OnLoadData, type SelectedTrackType, type VideoRef } from 'react-native-video';
import { externalPlayback } from '../airPlay/externalPlayback';
import { isAndroid, isIos } from '../os';
import { usePipWindow } from '../pictureInPicture/usePipWindow';
import { androidTextSelection } from './androidTextSelection';
import { playableAudio } from './playableAudio';
import { streamStart } from './streamStart';
import { toNativeSource } from './toNativeSource';
import { toUriSource } from './toUriSource';
import type { TrackSelection, VideoLoad, VideoTextStyle, VideoTrack, VideoViewProps } from './types';
import { useAndroidPause } from './useAndroidPause';
import { useFailures } from './useFailures';
import { useIosPlayback } from './useIosPlayback';
import { useManifest } from './useManifest';

export type * from './types';

/** Phones need no preparation. */
export const prepareVideo = (): void => {};

const SYSTEM: TrackSelection = { type: 'system' };

const NO_TRACKS: Pick<VideoLoad, 'audioTracks' | 'textTracks'> = { audioTracks: [], textTracks: [] };

/**
 * Returns the selection, or leaves the choice to the player if this stream doesn't have the selected track. The viewer
 * may have chosen the track in an earlier stream, and a number that doesn't exist would turn off the sound.
 */
const audible = (selection: TrackSelection, tracks: readonly VideoTrack[]) =>
  selection.type !== 'index' || tracks.some(({ index }) => index === selection.value) ? selection : SYSTEM;

const toSelection = (selection: TrackSelection) => ({
  type: selection.type as SelectedTrackType,
  value: selection.value,
});

/**
 * Without a selection, Android's player chooses among the sound that the phone can decode. For "system", the video
 * component would select the first track in the phone's language, or the very first one, even if it can't be decoded.
 */
const toAudioSelection = (selection: TrackSelection) =>
  isAndroid() && selection.type === 'system' ? undefined : toSelection(selection);

/**
 * If Android's player has no licence for a protected stream, it reports no error. It plays the stream without picture and
 * sound, and the picture has no size.
 */
const lacksLicense = ({ videoTracks, naturalSize }: OnLoadData) =>
  isAndroid() && videoTracks?.length > 0 && !naturalSize.width;

const MISSING_LICENSE = { error: { errorCode: '26000' } };

/**
 * Returns the style of the subtitles for Android, which expects the padding in pixels. iOS gets no style: it supports
 * no padding, and reads the opacity only when a stream opens. Subtitles that are hidden at that time would never
 * appear, so `iosTextSelection` turns off hidden subtitles instead.
 */
const toSubtitleStyle = ({ paddingBottom = 0, ...style }: VideoTextStyle = {}) =>
  isIos() ? undefined : { ...style, paddingBottom: PixelRatio.getPixelSizeForLayoutSize(paddingBottom) };

const iosTextSelection = (selection: TrackSelection, style?: VideoTextStyle): TrackSelection =>
  style?.opacity === 0 ? { type: 'disabled' } : selection;

function PhoneVideo({ renew, ...props }: VideoViewProps & { renew(): void }) {
  const video = useRef<VideoRef>(null);
  const pip = usePipWindow(video, props, renew);
  const failures = useFailures(props);
  const androidPause = useAndroidPause(!props.paused, {
    onChange: pip.onPauseChange,
    onRefusal: () => props.onAudioInterruption?.(),
  });

  const [isOnAirPlay, setOnAirPlay] = useState(false);
  useEffect(() => {
    if (!isOnAirPlay) return undefined;
    externalPlayback.setActive(true);
    // iOS sends no event when this view unmounts, so we report the end of AirPlay ourselves. If AirPlay continues, iOS
    // reports it to the next view.
    return () => externalPlayback.setActive(false);
  }, [isOnAirPlay]);

  const iosPlayback = useIosPlayback({
    // With AirPlay, a rate of 0 doesn't mean an interruption, because it is also 0 while the receiver waits for data.
    shouldPlay: () => !props.paused && !isOnAirPlay && !failures.isBeyondHelp(),
    isInPip: pip.isOpen,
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
      // Otherwise, TalkBack would stop at the picture and say nothing.
      focusable={false}
      muted={props.muted}
      disableFocus={props.mixWithOthers}
      allowsExternalPlayback={!props.mixWithOthers}
      paused={props.paused}
      repeat={props.repeats}
      poster={props.poster ? { source: { uri: props.poster }, resizeMode: 'cover' } : undefined}
      resizeMode={props.cover ? 'cover' : 'contain'}
      ignoreSilentSwitch="ignore"
      playWhenInactive
      playInBackground={props.playsInBackground}
      enterPictureInPictureOnLeave={pip.isAllowed}
      selectedAudioTrack={toAudioSelection(audible(audioTrack, audioTracks))}
      selectedTextTrack={toSelection(
        isAndroid()
          ? androidTextSelection(textTrack, textTracks)
          : // `textStyle` hides the subtitles while a panel covers them. With AirPlay, the subtitles are on the television, and
            // the panel is only on the phone.
            iosTextSelection(textTrack, isOnAirPlay ? undefined : props.textStyle),
      )}
      subtitleStyle={toSubtitleStyle(props.textStyle)}
      controlsStyles={{ hideLiveBadge: true }}
      maxBitRate={props.maxBitRate}
      progressUpdateInterval={1000}
      reportBandwidth={props.onBandwidth !== undefined}
      onLoadStart={() => props.onLoadStart?.()}
      onLoad={(event) => {
        if (failures.isBeyondHelp()) return;
        // With licence settings, a missing picture has another reason, and the sound may still be worth playing.
        if (!props.drm && lacksLicense(event)) {
          failures.onError(MISSING_LICENSE);
          return;
        }
        const load = { ...event, audioTracks: playableAudio(event.audioTracks) };
        iosPlayback.onPositionChange(load.currentTime);
        setTracks(load);
        props.onLoad?.({ ...load, nielsenDuration: load.duration });
      }}
      onProgress={(progress) => {
        iosPlayback.onPositionChange(progress.currentTime);
        startsAt.current = streamStart(progress);
        manifest.onPositionChange(progress.currentTime);
        props.onProgress?.({ ...progress, contentTime: progress.currentTime });
      }}
      onBuffer={({ isBuffering }) => props.onBuffer?.(isBuffering)}
      onSeek={({ currentTime, seekTime }) => {
        iosPlayback.onSeekComplete(seekTime);
        iosPlayback.onPositionChange(currentTime);
        props.onSeek?.(currentTime);
      }}
      // iOS reports the bitrate of the current quality instead of the connection's speed.
      onBandwidthUpdate={isAndroid() ? ({ bitrate }) => props.onBandwidth?.(bitrate) : undefined}
      onPlaybackRateChange={({ playbackRate }) => {
        androidPause.onRateChange(playbackRate);
        iosPlayback.onRateChange(playbackRate);
        props.onPlaybackRate?.(playbackRate);
      }}
      onReadyForDisplay={androidPause.onReady}
      onAudioBecomingNoisy={() => props.onAudioInterruption?.()}
      onAudioFocusChanged={({ hasAudioFocus }) => {
        if (!hasAudioFocus) props.onAudioInterruption?.();
      }}
      onPictureInPictureStatusChanged={({ isActive }) => pip.onStatusChange(isActive)}
      onRestoreUserInterfaceForPictureInPictureStop={pip.confirmReturn}
      onExternalPlaybackChange={({ isExternalPlaybackActive }) => setOnAirPlay(isExternalPlaybackActive)}
      onEnd={() => props.onEnd?.()}
      onError={failures.onError}
    />
  );
}

/** Each time a stream is opened, it gets a new component, so that the state of one stream doesn't affect the next. */
export function VideoView(props: VideoViewProps) {
  const [renewals, renew] = useReducer((count) => count + 1, 0);
  const opening = `${props.attempt ?? 0} ${renewals} ${toUriSource(props.source).uri}`;
  return <PhoneVideo key={opening} {...props} renew={renew} />;
}
