import { useEffect, useRef, useState } from 'react';
import { useSharedValue } from 'react-native-reanimated';
import { usePositionTrack } from 'src/components/player/labels/usePositionTrack';
import { PlayerOverlay } from 'src/components/player/overlay/PlayerOverlay';
import { usePageStyleOfOwnScreen } from 'src/components/theme/pageStyle';
import type { VideoFailure } from 'src/platform/video';
import { metadata } from 'src/services/content/itemTexts';
import type { ContentMetadata } from 'src/services/content/types';
import { type PlayerError, playerErrorRecordOf } from 'src/services/errors/playerErrors';
import { convertHMS } from 'src/services/time/convertHMS';
import { PlaybackErrorView } from './PlaybackErrorView';
import type { PlayerState } from './usePlayerState';
import type { useSkippings } from './useSkippings';

const SKIP_SECONDS = 10;

interface EmbeddedPlayerControlsProps {
  playerState: PlayerState;
  setPlayerState: (changes: Partial<PlayerState>) => void;
  item: ContentMetadata;
  isLive: boolean;
  /** Seconds. */
  position: number;
  videoDuration: number;
  errorMessage?: VideoFailure;
  /** Why the user may not watch the current programme. */
  blockError?: PlayerError;
  onCloseError: () => void;
  fullscreen: boolean;
  setFullscreen: (isFullscreen: boolean) => void;
  readyToPlay: boolean;
  isBuffering: boolean;
  skippings: ReturnType<typeof useSkippings>;
}

/** Shows the controls or an error over the embedded player. The controls are the same as in the full-screen player. */
export function EmbeddedPlayerControls({
  playerState,
  setPlayerState,
  item,
  isLive,
  position,
  videoDuration,
  errorMessage,
  blockError,
  onCloseError,
  fullscreen,
  setFullscreen,
  readyToPlay,
  isBuffering,
  skippings,
}: EmbeddedPlayerControlsProps) {
  const pageStyle = usePageStyleOfOwnScreen();
  const [isOverlayShown, setIsOverlayShown] = useState(false);
  const isPausedByUser = useRef(playerState.paused);

  const sliderValue = useSharedValue(position);
  useEffect(() => {
    sliderValue.value = position;
  }, [sliderValue, position]);
  const { elapsedTimeAnimatedText, remainingTimeAnimatedText } = usePositionTrack({
    sliderValue,
    maxSliderValue: videoDuration,
    videoDuration,
  });

  const block = playerErrorRecordOf(blockError);
  if (block) {
    const leave = fullscreen ? () => setFullscreen(false) : undefined;
    return <PlaybackErrorView reason={block.translationKey} onClose={leave} />;
  }
  if (errorMessage) {
    return <PlaybackErrorView message={errorMessage.error.localizedDescription} onClose={onCloseError} />;
  }

  const { handleSkip, handleSeekStart, handleChangePlayerTimeBySliding, isSeeking } = skippings;
  return (
    <PlayerOverlay
      embedded
      showFullscreenButton
      pageStyle={pageStyle}
      isOverlayShown={isOverlayShown}
      setIsOverlayShown={setIsOverlayShown}
      fullscreen={fullscreen}
      setFullscreen={setFullscreen}
      onCloseModal={() => setFullscreen(false)}
      title={item.title}
      subTitle={subtitleOf(item)}
      chLogoUrl={item.channel?.images?.logo}
      isLive={isLive}
      readyToPlay={readyToPlay}
      isBuffering={isBuffering}
      seeking={isSeeking}
      isPaused={playerState.paused}
      onPlayPause={() => {
        isPausedByUser.current = !playerState.paused;
        setPlayerState({ paused: isPausedByUser.current });
      }}
      duration={videoDuration}
      animatedSharedSliderValue={sliderValue}
      animatedElapsedTimeString={elapsedTimeAnimatedText}
      animatedRemainTimeString={remainingTimeAnimatedText}
      onSlidingStart={() => setPlayerState({ paused: true })}
      onSlidingValueChanged={handleChangePlayerTimeBySliding}
      onSlidingComplete={(target) => {
        handleSeekStart(target, 0);
        setPlayerState({ paused: isPausedByUser.current });
      }}
      onSkipBackward={() => handleSkip(-SKIP_SECONDS)}
      onSkipForward={() => handleSkip(SKIP_SECONDS)}
      onSkipBackwardValue={SKIP_SECONDS}
      onSkipForwardValue={SKIP_SECONDS}
      onSkipBackwardDisable={skippings.isSkipBackAvailable}
      onSkipForwardDisable={skippings.isSkipForwardAvailable}
      onStartOver={() => handleSeekStart(0)}
    />
  );
}

/** Returns a text such as "2019 | Drama | 1h 30min", or an empty one if any of these is unknown. */
function subtitleOf({ release_year, genres, run_length }: ContentMetadata): string {
  if (!release_year || !genres || !run_length) return '';
  return metadata(' | ', release_year, genres.join(', '), convertHMS(run_length));
}
