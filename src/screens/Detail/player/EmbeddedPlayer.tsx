import { useIsFocused } from '@react-navigation/native';
import { type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { useSelector } from 'react-redux';
import { DetailPageImage } from 'src/components/hero/DetailPageImage';
import { useMaxBitRate } from 'src/components/playback/useMaxBitRate';
import { Image } from 'src/platform/image';
import { isIos } from 'src/platform/os';
import { type VideoFailure, type VideoHandle, type VideoLoad, type VideoProgress, VideoView } from 'src/platform/video';
import { useAppState } from 'src/services/appState/useAppState';
import type { ContentMetadata } from 'src/services/content/types';
import { onAfterHidePlayerModal, onBeforeShowPlayerModal } from 'src/services/orientation/playerModal';
import { checkIsLive } from 'src/services/playback/checkIsLive';
import { selectIfPlayerModalVisible } from 'src/store/player/selectors';
import { EmbeddedPlayerControls } from './EmbeddedPlayerControls';
import { embeddedDuration } from './embeddedDuration';
import { ModalPortal } from './ModalPortal';
import { useChannelBlock } from './useChannelBlock';
import { useFullscreenOnRotation } from './useFullscreenOnRotation';
import { type PlayerState, usePlayerState } from './usePlayerState';
import { useSkippings } from './useSkippings';
import { useVideoFailure } from './useVideoFailure';

interface EmbeddedPlayerHandle {
  setFullscreen(isFullscreen: boolean): void;
  setPictureInPicture(isOn: boolean): void;
  setPlayerState(changes: Partial<PlayerState>): void;
}

interface EmbeddedPlayerProps {
  ref?: Ref<EmbeddedPlayerHandle>;
  videoItem: ContentMetadata;
  isLive: boolean;
  /** The address of a picture to show until the video starts. */
  poster?: string;
  /** The position and size of the player on the page, while it isn't in full screen. */
  embeddedStyle?: StyleProp<ViewStyle>;
  /** True if the user has come to the page of this player from the full-screen player. */
  isFromPlayer?: boolean;
  onVideoEnd?: () => void;
  onVideoProgress?: (progress: VideoProgress) => void;
}

/** iOS rounds the position with which a stream loads, so its first position can be slightly different. */
const ROUNDING_SECONDS = 0.1;

/**
 * Plays the first stream of an item, on a page or in full screen. It doesn't report to the back end what plays, and it
 * doesn't save the position.
 */
export function EmbeddedPlayer({
  ref,
  videoItem,
  isLive,
  poster,
  embeddedStyle,
  isFromPlayer = false,
  onVideoEnd,
  onVideoProgress,
}: EmbeddedPlayerProps) {
  const { playerState, setPlayerState } = usePlayerState(videoItem);
  const { uri } = playerState.source;
  const video = useRef<VideoHandle>(null);
  const [isFullscreen, setIsFullscreen] = useState(false);
  const [isPictureInPicture, setPictureInPicture] = useState(false);
  const [position, setPosition] = useState(0);
  const [loaded, setLoaded] = useState<{ uri?: string; startSeconds: number; duration: number; atMs: number }>();
  /** Whether the stream has played since it was last opened. */
  const [hasPlayed, setHasPlayed] = useState(false);
  const [isBuffering, setIsBuffering] = useState(false);
  const { isChannel, blockError, onStreamLoad, onPositionChange } = useChannelBlock(videoItem, uri);
  const { failure, attempt, tryAgain, onError } = useVideoFailure(uri, isChannel);
  const isReady = loaded !== undefined && loaded.uri === uri;
  // On iOS, the positions of a live stream keep growing while it plays, but its duration is only reported at the start.
  // So the seconds since then are added to the duration.
  const grownSeconds = isReady && isChannel && isIos() ? (Date.now() - loaded.atMs) / 1000 : 0;
  // A live stream that has just opened may report a duration that is too short, so the duration is at least the
  // position.
  const loadedDuration = isReady ? Math.max(loaded.duration + grownSeconds, position) : undefined;
  const duration = embeddedDuration(videoItem, isLive, loadedDuration);

  const skippings = useSkippings({
    playerRef: video,
    playerCurrentTime: position,
    setPlayerCurrentTime: setPosition,
    videoDuration: duration,
    isLive,
    pausedByUser: playerState.paused,
  });

  // A page stays mounted while another screen covers it, but its video is removed. Otherwise, the sound of the video
  // would continue. On Android, there is a second reason: every mounted video moves to the picture-in-picture window,
  // and with two videos, the app crashes when it returns from that window.
  const isPlayerOpen = useSelector(selectIfPlayerModalVisible);
  const isCovered = !useIsFocused() || isPlayerOpen;
  const maxBitRate = useMaxBitRate();

  // Many streams are protected, and this player requests no licence. Nobody has started the video, and the button below
  // opens the full-screen player, so a page whose stream doesn't begin shows its picture instead of an error.
  const isOnlyPicture = !!failure && !isReady && !blockError && !isFullscreen;

  const disarm = useFullscreenOnRotation({
    isOnItsPage: !isFullscreen && !isCovered && !isOnlyPicture,
    // A paused video that is opened again stays paused. It has played before.
    hasPlayed: hasPlayed || (isReady && playerState.paused),
    isFromPlayer,
    openFullscreen: () => setFullscreen(true),
  });
  function setFullscreen(isOn: boolean) {
    if (isOn) onBeforeShowPlayerModal();
    else disarm();
    setIsFullscreen(isOn);
  }
  // An effect, because the page can also disappear during full screen, for example when the connection is lost. The whole
  // client would then stay in landscape.
  useEffect(() => (isFullscreen ? onAfterHidePlayerModal : undefined), [isFullscreen]);
  const leaveFullscreen = () => setFullscreen(false);
  useImperativeHandle(ref, () => ({ setFullscreen, setPictureInPicture, setPlayerState }));

  // The video also pauses while the user is away. This isn't part of `playerState`, so that a video that the user has
  // paused stays paused after the return.
  const { appState } = useAppState();
  const isAway = appState === 'inactive' || appState === 'background';

  const savedPosition = useRef({ uri, seconds: 0 });
  const savePosition = (seconds: number) => {
    savedPosition.current = { uri, seconds };
  };

  const onLoadStart = () => {
    setLoaded(undefined);
    setHasPlayed(false);
    const { uri: played, seconds } = savedPosition.current;
    // If the same stream opens again, it continues at its last position. Live streams don't: they continue at the live
    // edge.
    if (played === uri && seconds && !isChannel && !checkIsLive(videoItem, isLive)) video.current?.seek(seconds);
  };
  const onLoad = ({ currentTime, duration }: VideoLoad) => {
    onStreamLoad(currentTime);
    setLoaded({ uri, startSeconds: currentTime, duration, atMs: Date.now() });
  };
  const onProgress = (progress: VideoProgress) => {
    const hasMoved = !!loaded && Math.abs(progress.currentTime - loaded.startSeconds) > ROUNDING_SECONDS;
    // In browsers, the position of a live stream stays the same while it plays.
    if (hasMoved || (loaded && isChannel && !isIos())) setHasPlayed(true);
    onPositionChange(progress.currentTime);
    savePosition(progress.currentTime);
    skippings.handleProgress(progress.currentTime);
    const { air_time_start } = videoItem;
    const shown = isLive && air_time_start ? Math.floor(Date.now() / 1000 - air_time_start) : progress.currentTime;
    if (!skippings.isSeeking) setPosition(shown);
    onVideoProgress?.(progress);
  };
  const onEnd = () => {
    // Seeks to the beginning, so that the next press of the play button starts the video again.
    video.current?.seek(0);
    setPlayerState({ paused: true });
    onVideoEnd?.();
  };
  const onFailure = (error: VideoFailure) => {
    // A stream can load before its missing licence is noticed.
    if (!hasPlayed) setLoaded(undefined);
    onError(error);
  };
  const closeError = () => {
    tryAgain();
    if (isFullscreen) leaveFullscreen();
  };

  return (
    <ModalPortal fullscreen={isFullscreen} portalStyle={embeddedStyle} onClose={leaveFullscreen}>
      {uri && !failure && !blockError && !isCovered && (
        <VideoView
          ref={video}
          source={uri}
          attempt={attempt}
          // A video that plays stops the user's music. A stream that can't be played must not do that.
          paused={playerState.paused || isAway || !isReady}
          muted={playerState.muted}
          allowsPictureInPicture={isPictureInPicture}
          maxBitRate={maxBitRate}
          style={StyleSheet.absoluteFill}
          onLoadStart={onLoadStart}
          onLoad={onLoad}
          onProgress={onProgress}
          onSeek={(currentTime) => {
            onPositionChange(currentTime);
            savePosition(currentTime);
            skippings.handleSeekComplete({ currentTime });
          }}
          onBuffer={setIsBuffering}
          // While the user is away, other apps may play sound. The video continues after that.
          onAudioInterruption={() => !isAway && setPlayerState({ paused: true })}
          onResume={() => setPlayerState({ paused: false })}
          onEnd={onEnd}
          onError={onFailure}
        />
      )}
      {/* Only visible if there is no poster, or if it can't be loaded. */}
      {isOnlyPicture && <DetailPageImage item={videoItem} rootStyle={StyleSheet.absoluteFill} hasGradient={false} />}
      {!isReady && poster && <Image source={poster} contentFit="cover" style={StyleSheet.absoluteFill} />}
      {!isOnlyPicture && (
        <EmbeddedPlayerControls
          playerState={playerState}
          setPlayerState={setPlayerState}
          item={videoItem}
          isLive={isLive}
          position={position}
          videoDuration={duration}
          errorMessage={failure}
          blockError={blockError}
          onCloseError={closeError}
          fullscreen={isFullscreen}
          setFullscreen={setFullscreen}
          readyToPlay={isReady}
          isBuffering={isBuffering}
          skippings={skippings}
        />
      )}
    </ModalPortal>
  );
}
