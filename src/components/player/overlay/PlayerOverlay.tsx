import { type ReactNode, useRef, useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import { SafeAreaView } from 'react-native-safe-area-context';
import { LoadingCircle } from 'src/components/loading/LoadingCircle';
import { blackTransparent } from 'src/config/colors';
import { hasPlayerError, playerErrorRecordOf } from 'src/services/errors/playerErrors';
import { AdGradientOverlay } from '../controls/AdGradientOverlay';
import { PlayerOverlayError } from '../errors/PlayerOverlayError';
import { usePlayerErrorReport } from '../errors/usePlayerErrorReport';
import type { PlayerOverlayProps } from '../overlayProps';
import { SeasonsPanel } from '../seasonsPanel/SeasonsPanel';
import { SwipeBelow } from '../slider/SwipeBelow';
import type { MiniGuideHandle, MiniGuideProps } from './miniGuideProps';
import { OverlayControls } from './OverlayControls';
import type { OverlayConditions } from './overlayMachine';
import { useOverlayMachine } from './useOverlayMachine';
import { usePlayerKeys } from './usePlayerKeys';
import { useSwipe } from './useSwipe';
import { useTap } from './useTap';

interface Props extends PlayerOverlayProps {
  /** Only the full-screen player has a mini guide. */
  renderMiniGuide?: (props: MiniGuideProps) => ReactNode;
}

/**
 * The controls over the picture, of both players. They hold nothing of the playback: the player passes all of it in, and
 * learns through callbacks what the user wants.
 */
export function PlayerOverlay({ renderMiniGuide, ...props }: Props) {
  const {
    pageStyle,
    isOverlayShown = false,
    readyToPlay = false,
    isBuffering = false,
    seeking = false,
    videoDidEnd = false,
    isAdBreakPlaying = false,
    showSeasons = false,
    embedded = false,
    fullscreen,
    errorMessage,
  } = props;
  const [isClosing, setIsClosing] = useFollowed(videoDidEnd);
  const miniGuide = useRef<MiniGuideHandle>(null);

  const hasError = hasPlayerError(errorMessage);
  const friendlyError = playerErrorRecordOf(errorMessage);
  const isDialogShown = friendlyError?.manualRetry ?? false;
  usePlayerErrorReport(errorMessage, props.newRelicObject);

  const machine = useOverlayMachine(conditionsOf(props, hasError), {
    setIsOverlayShown: props.setIsOverlayShown,
    hideThumbnail: () => props.handleShowThumbnail?.(-1, false),
    skip: (side) => (side === 'left' ? props.onSkipBackward : props.onSkipForward)?.(),
  });
  const { send } = machine;
  const handleOverlayVisibility = (isVisible: boolean) => send({ type: 'requested', isVisible });

  const close = () => {
    if (!props.onCloseModal) return;
    if (!embedded) setIsClosing(true);
    props.onCloseModal();
  };

  const isOnTop = !showSeasons && !isDialogShown && !props.hidePlayerOverlay && props.canHide !== false;
  const canSkip = readyToPlay && !isAdBreakPlaying && !isBuffering;
  const canPause = readyToPlay && !(isAdBreakPlaying && !props.isPaused);
  usePlayerKeys({
    // On a page, the keys scroll the page. Without a picture, they still bring the button that closes the player.
    isListening: isOnTop && (!embedded || fullscreen !== false),
    onPlayPause: canPause ? props.onPlayPause : undefined,
    onSkipBackward: canSkip && !props.onSkipBackwardDisable ? props.onSkipBackward : undefined,
    onSkipForward: canSkip && !props.onSkipForwardDisable ? props.onSkipForward : undefined,
    onAnyKey: () => handleOverlayVisibility(true),
  });

  const tap = useTap((side) => send({ type: 'tap', side, atMs: Date.now() }));
  const swipe = useSwipe(renderMiniGuide !== undefined, (step) => {
    if (!isBuffering) miniGuide.current?.fling(step);
  });

  const isWaiting = (!readyToPlay && !isClosing) || seeking || isBuffering;
  const isDimmed = isOverlayShown && !isClosing && (!isAdBreakPlaying || showSeasons);

  return (
    <SafeAreaView
      edges={['left', 'right']}
      style={[
        styles.overlay,
        { backgroundColor: blackTransparent(isDimmed ? 0.5 : 0) },
        props.hidePlayerOverlay && styles.hidden,
      ]}
    >
      <GestureDetector gesture={swipe}>
        <Pressable {...tap} accessible={false} tabIndex={-1} style={styles.surface}>
          {!hasError && isWaiting && <LoadingCircle style={styles.waiting} />}
          {isAdBreakPlaying && isOverlayShown && <AdGradientOverlay />}
          {showSeasons && props.seasonData && props.currentItem && (
            <SeasonsPanel
              series={props.seasonData}
              currentItem={props.currentItem}
              pageStyle={pageStyle}
              onPlay={props.handlePressPlayItem}
              onClose={props.closeSeasons}
            />
          )}
          {friendlyError && (
            <PlayerOverlayError
              friendlyError={friendlyError}
              onCloseModal={props.onCloseModal}
              onAction={props.onRetry}
              pageStyle={pageStyle}
            />
          )}
          {!isClosing && !isDialogShown && (
            <SwipeBelow value={swipe}>
              <OverlayControls {...props} hasError={hasError} machine={machine} onCloseModal={close} />
            </SwipeBelow>
          )}
        </Pressable>
      </GestureDetector>
      {props.isLive &&
        props.channelId &&
        !isDialogShown &&
        renderMiniGuide?.({
          ref: miniGuide,
          pageStyle,
          overlayVisible: isOverlayShown,
          currentId: props.channelId,
          handelShowMiniEpg: handleOverlayVisibility,
          onItemTap: props.onMiniEpgPress,
          buttonInteraction() {
            handleOverlayVisibility(true);
            send({ type: 'controlUsed' });
          },
        })}
    </SafeAreaView>
  );
}

const conditionsOf = (props: PlayerOverlayProps, hasError: boolean): OverlayConditions => ({
  isShown: props.isOverlayShown ?? false,
  isReady: props.readyToPlay ?? false,
  hasError,
  isCastConnected: props.isCastConnected ?? false,
  isAdBreakPlaying: props.isAdBreakPlaying ?? false,
  areSeasonsShown: props.showSeasons ?? false,
  canHide: props.canHide ?? true,
  hideAfterMs: (props.hideControlsAfter ?? 3) * 1000,
  // What can't be started over, a live picture without a window, has nothing behind it to skip to.
  canSkipBack: props.onStartOver !== undefined && !props.onSkipBackwardDisable,
  canSkipForward: !props.onSkipForwardDisable,
});

/** A state of its own that every change of `value` takes along. */
function useFollowed(value: boolean) {
  const [state, setState] = useState({ own: value, followed: value });
  if (state.followed !== value) setState({ own: value, followed: value });
  return [state.own, (own: boolean) => setState({ own, followed: value })] as const;
}

const styles = StyleSheet.create({
  overlay: { position: 'absolute', inset: 0, pointerEvents: 'box-none' },
  hidden: { display: 'none' },
  surface: { flex: 1, cursor: 'auto' },
  waiting: { position: 'absolute', inset: 0, pointerEvents: 'none' },
});
