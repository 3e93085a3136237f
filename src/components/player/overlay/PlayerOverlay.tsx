import { type ReactNode, useCallback, useRef } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue } from 'react-native-reanimated';
import { SafeAreaView } from 'react-native-safe-area-context';
import { LoadingCircle } from 'src/components/loading/LoadingCircle';
import { blackTransparent } from 'src/config/colors';
import { useScreenReader } from 'src/platform/accessibility';
import { playerErrorRecordOf } from 'src/services/errors/playerErrors';
import { AdGradientOverlay } from '../controls/AdGradientOverlay';
import { PlayerOverlayError } from '../errors/PlayerOverlayError';
import { usePlayerErrorReport } from '../errors/usePlayerErrorReport';
import type { PlayerOverlayProps } from '../overlayProps';
import { SeasonsPanel } from '../seasonsPanel/SeasonsPanel';
import { SwipeGestureContext } from '../slider/SwipeGestureContext';
import type { MiniGuideHandle, MiniGuideProps } from './miniGuideProps';
import { OverlayControls } from './OverlayControls';
import { PictureButton } from './PictureButton';
import { useOverlayMachine } from './useOverlayMachine';
import { usePlayerKeys } from './usePlayerKeys';
import { useSwipe } from './useSwipe';
import { useTap } from './useTap';
import { keyActions, toOverlayInputs, visibleLayers } from './visibleLayers';

interface Props extends PlayerOverlayProps {
  /** Only the full-screen player has a mini guide. */
  renderMiniGuide?: (props: MiniGuideProps) => ReactNode;
}

/**
 * The controls over the picture, for the full-screen player and the embedded player. They keep no playback state of
 * their own: the player passes everything as props, and gets the user's actions through callbacks.
 */
export function PlayerOverlay({ renderMiniGuide, ...props }: Props) {
  const { pageStyle, errorMessage } = props;
  const miniGuide = useRef<MiniGuideHandle>(null);
  const miniGuidePosition = useSharedValue(0);
  const friendlyError = playerErrorRecordOf(errorMessage);
  usePlayerErrorReport(errorMessage, props.newRelicObject);

  const inputs = toOverlayInputs(props, useScreenReader());
  const machine = useOverlayMachine(inputs, {
    setIsOverlayShown: props.setIsOverlayShown,
    hideThumbnail: () => props.handleShowThumbnail?.(-1, false),
    skip: (side) => props[side === 'left' ? 'onSkipBackward' : 'onSkipForward']?.(),
  });
  const layers = visibleLayers(inputs, machine.isClosing);
  const { send } = machine;
  const setVisible = useCallback((isVisible: boolean) => send({ type: 'requested', isVisible }), [send]);
  const showControls = useCallback(() => setVisible(true), [setVisible]);
  const keepControls = useCallback(() => {
    showControls();
    send({ type: 'controlUsed' });
  }, [showControls, send]);
  usePlayerKeys(keyActions(inputs), props, showControls);

  const tap = useTap((side) => send({ type: 'tap', side, atMs: Date.now() }), showControls);
  const swipe = useSwipe(renderMiniGuide !== undefined, (step) => {
    if (!inputs.isBuffering) miniGuide.current?.fling(step);
  });

  // The guide has a ground of its own. Both together would make the picture too dark while the guide moves.
  const dimming = useAnimatedStyle(() => ({ opacity: 1 - Math.min(1, Math.max(0, miniGuidePosition.value)) }));

  // The overlay is unmounted and not hidden, because the gestures of a hidden overlay lose their views on iOS.
  if (props.hidePlayerOverlay) return null;
  return (
    <SafeAreaView edges={['left', 'right']} style={styles.overlay}>
      {layers.isDimmed && <Animated.View pointerEvents="none" style={[styles.ground, dimming]} />}
      {/* While a screen reader runs on a phone, the controls are always visible. */}
      {layers.hasControls && !layers.areControlsCovered && !inputs.hasScreenReader && (
        <PictureButton
          onKeyPress={showControls}
          onAssistedPress={() => send({ type: 'pinToggled' })}
          isCovered={!inputs.canHide && !machine.isPinned}
        />
      )}
      <GestureDetector gesture={swipe}>
        <Pressable testID="player_picture" {...tap} accessible={false} tabIndex={-1} style={styles.surface}>
          {layers.hasSpinner && <LoadingCircle style={styles.waiting} />}
          {layers.hasAdShade && <AdGradientOverlay />}
          {props.showSeasons && props.seasonData && props.currentItem && (
            <SeasonsPanel
              series={props.seasonData}
              currentItem={props.currentItem}
              pageStyle={pageStyle}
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
          {layers.hasControls && (
            <SwipeGestureContext value={swipe}>
              <OverlayControls {...props} layers={layers} machine={machine} miniGuidePosition={miniGuidePosition} />
            </SwipeGestureContext>
          )}
        </Pressable>
      </GestureDetector>
      {props.isLive &&
        props.channelId &&
        !inputs.isDialogShown &&
        renderMiniGuide?.({
          ref: miniGuide,
          position: miniGuidePosition,
          pageStyle,
          overlayVisible: inputs.isShown,
          currentId: props.channelId,
          handelShowMiniEpg: setVisible,
          onItemTap: props.onMiniEpgPress,
          buttonInteraction: keepControls,
        })}
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  overlay: { position: 'absolute', inset: 0, pointerEvents: 'box-none' },
  ground: { ...StyleSheet.absoluteFill, backgroundColor: blackTransparent(0.5) },
  surface: { flex: 1, cursor: 'auto' },
  waiting: { position: 'absolute', inset: 0, pointerEvents: 'none' },
});
