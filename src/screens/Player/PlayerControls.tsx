import { type RefObject, useCallback, useEffect, useState } from 'react';
import { useAnimatedReaction, useSharedValue } from 'react-native-reanimated';
import { usePositionTrack } from 'src/components/player/labels/usePositionTrack';
import { PlayerOverlay } from 'src/components/player/overlay/PlayerOverlay';
import { skipButtons } from 'src/components/player/seek/skipRules';
import { createSeekPreview } from 'src/components/player/slider/createSeekPreview';
import { useProviderLogo } from 'src/components/provider/useProviderLogo';
import type { PageStyling } from 'src/config/types';
import type { VideoHandle } from 'src/platform/video';
import { formattingSubtitle } from 'src/services/playback/formattingSubtitle';
import { PiPState } from 'src/services/playback/playerConstants';
import { MiniEpgNowNext } from './miniGuide/MiniEpgNowNext';
import type { PlayerSession } from './session/createPlayerSession';
import { playerContentData } from './session/playerContentData';

/** Returns the slider's values as shared values, so that the UI thread can move the slider without a new render. */
function useSliderValues({ player }: PlayerSession) {
  const { playerCurrentTime, leftPaddingShare, rightPaddingShare } = player.state;
  const position = useSharedValue(playerCurrentTime);
  const width = useSharedValue(0);
  const left = useSharedValue(0);
  const right = useSharedValue(0);
  const shares = useSharedValue({ left: 0, right: 0 });

  useEffect(() => {
    position.value = playerCurrentTime;
  }, [position, playerCurrentTime]);
  useEffect(() => {
    shares.value = { left: leftPaddingShare, right: rightPaddingShare };
  }, [shares, leftPaddingShare, rightPaddingShare]);
  useAnimatedReaction(
    () => ({ left: width.value * shares.value.left, right: width.value * shares.value.right }),
    (paddings) => {
      left.value = paddings.left;
      right.value = paddings.right;
    },
  );
  const { minSliderValue, maxSliderValue, timeShiftDuration, videoDuration, isStartOver, needsPrepadding } =
    player.state;
  const { elapsedTimeAnimatedText, remainingTimeAnimatedText } = usePositionTrack({
    sliderValue: position,
    minSliderValue,
    maxSliderValue,
    timeShiftDuration,
    videoDuration,
    isStartOver,
    needsPrepadding,
    pausedStartTimestamp: player.state.playerPausedTimeStamp,
    startTimeStamp: player.state.liveProgram?.air_time_start,
    endTimeStamp: player.state.liveProgram?.air_time_end,
  });
  return {
    animatedElapsedTimeString: elapsedTimeAnimatedText,
    animatedRemainTimeString: remainingTimeAnimatedText,
    animatedSharedSliderValue: position,
    animatedSliderWidth: width,
    animatedLeftPadding: left,
    animatedRightPadding: right,
  };
}

interface PlayerControlsProps {
  session: PlayerSession;
  pageStyle: PageStyling;
  onNextEpisode: () => void;
  video: RefObject<VideoHandle | null>;
}

export function PlayerControls({ session, pageStyle, onNextEpisode, video }: PlayerControlsProps) {
  const [seekPreview] = useState(() =>
    createSeekPreview(() => (session.player.state.readyToPlay ? video.current : null)),
  );
  const { player } = session;
  const { state, derived } = player;
  const { currentItem, liveProgram, isStartOver, adBreak, seek } = state;
  const { isLive, isCatchup, liveChannel } = derived;
  const { logoUrl } = useProviderLogo(currentItem);
  const slider = useSliderValues(session);
  const onMiniGuideMoved = useCallback((isMiniGuideUp: boolean) => player.set({ isMiniGuideUp }), [player]);
  const inputs = session.skipInputs();
  const skip = skipButtons(seek, inputs);

  const shown = isLive ? liveProgram : currentItem;
  // Without a known programme, for example on a channel without a guide, there is no page to open.
  const onInfo = shown ? player.onInfo : undefined;
  const isBehindLive = isCatchup || isStartOver || (isLive && state.timeshift);
  return (
    <PlayerOverlay
      {...slider}
      pageStyle={pageStyle}
      title={shown?.title}
      subTitle={formattingSubtitle(shown, shown?.title)}
      channelId={derived.channelId}
      chLogoUrl={logoUrl}
      channelNo={liveChannel?.channel_no}
      channelName={liveChannel?.title}
      duration={state.videoDuration}
      timeShiftDuration={state.timeShiftDuration}
      minValue={state.minSliderValue}
      maxValue={state.maxSliderValue}
      shouldMoveThumb={state.shouldMoveThumb}
      ignoresBarTaps={state.ignoresBarTaps}
      readyToPlay={state.readyToPlay}
      isPaused={state.isPaused}
      isBuffering={state.isBuffering}
      isLive={isLive}
      isVodAsset={derived.isVodAsset}
      videoDidEnd={state.videoDidEnd}
      seeking={seek.isSeeking}
      isAdBreakPlaying={adBreak.isAdBreakPlaying && !!liveChannel?.antiFFW}
      isCastConnected={derived.isCasting}
      isJumpToLive={isBehindLive && !seek.isSeeking}
      onJumpToLive={player.onJumpToLive}
      onStartOver={state.isStartOverAvailable ? player.onStartOver : undefined}
      errorMessage={state.errorMessage}
      onRetry={player.onRetry}
      newRelicObject={{ ...state.newRelicBase, ...playerContentData(state, derived) }}
      hideControlsAfter={derived.settings.hide_controls_after}
      canHide={!state.isVisible}
      isOverlayShown={state.isOverlayShown}
      setIsOverlayShown={(isOverlayShown) => player.set({ isOverlayShown })}
      // While the picture-in-picture window is open, the next episode isn't offered here, so the controls stay.
      hidePlayerOverlay={state.showBingeWatching && state.pipState !== PiPState.OPEN}
      onInfo={onInfo}
      onMoreIconPress={onInfo}
      onPlayPause={() => player.onPlayPause()}
      onSlidingStart={player.onSlidingStart}
      onSlidingValueChanged={(value) => {
        seekPreview.handleShowThumbnail(value);
        player.onSlidingValueChanged(value);
      }}
      onSlidingComplete={(value) => {
        seekPreview.handleShowThumbnail(value, false);
        player.onSlidingComplete(value);
      }}
      handleShowThumbnail={seekPreview.handleShowThumbnail}
      seekPreview={seekPreview}
      onSkipForward={() => player.onSkip(inputs.skipForwardInterval)}
      onSkipBackward={() => player.onSkip(-inputs.skipBackInterval)}
      onSkipForwardValue={skip.skip_forward_time}
      onSkipBackwardValue={skip.skip_back_time}
      onSkipForwardDisable={skip.isSkipForwardAvailable}
      onSkipBackwardDisable={skip.isSkipBackAvailable}
      onCloseModal={() => player.closePlayer()}
      onSubtitle={player.onSubtitle}
      onNextEpisode={state.hasNextEpisode && !isLive ? onNextEpisode : undefined}
      onMoreMedia={derived.hasSeasons ? player.toggleSeasons : undefined}
      showSeasons={state.showSeasons}
      closeSeasons={player.toggleSeasons}
      seasonData={derived.seasonsData}
      currentItem={currentItem}
      isMiniGuideUp={state.isMiniGuideUp}
      onMiniEpgPress={player.onMiniEpgPress}
      renderMiniGuide={(guide) => <MiniEpgNowNext {...guide} onMoved={onMiniGuideMoved} />}
    />
  );
}
