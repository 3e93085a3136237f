import { type ReactNode, useCallback, useRef } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import { SafeAreaView } from 'react-native-safe-area-context';
import { LoadingCircle } from 'src/components/loading/LoadingCircle';
import { blackTransparent } from 'src/config/colors';
import { useScreenReader } from 'src/platform/assistance';
import { playerErrorRecordOf } from 'src/services/errors/playerErrors';
import { AdGradientOverlay } from '../controls/AdGradientOverlay';
import { PlayerOverlayError } from '../errors/PlayerOverlayError';
import { usePlayerErrorReport } from '../errors/usePlayerErrorReport';
import type { PlayerOverlayProps } from '../overlayProps';
import { SeasonsPanel } from '../seasonsPanel/SeasonsPanel';
import { SwipeBelow } from '../slider/SwipeBelow';
import type { MiniGuideHandle, MiniGuideProps } from './miniGuideProps';
import { OverlayControls } from './OverlayControls';
import { keyActions, overlayLook, situationOf } from './overlayLook';
import { PictureButton } from './PictureButton';
import { useOverlayMachine } from './useOverlayMachine';
import { usePlayerKeys } from './usePlayerKeys';
import { useSwipe } from './useSwipe';
import { useTap } from './useTap';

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
  const friendlyError = playerErrorRecordOf(errorMessage);
  usePlayerErrorReport(errorMessage, props.newRelicObject);

  const situation = situationOf(props, useScreenReader());
  const machine = useOverlayMachine(situation, {
    setIsOverlayShown: props.setIsOverlayShown,
    hideThumbnail: () => props.handleShowThumbnail?.(-1, false),
    skip: (side) => props[side === 'left' ? 'onSkipBackward' : 'onSkipForward']?.(),
  });
  const look = overlayLook(situation, machine.isClosing);
  const { send } = machine;
  const setVisible = useCallback((isVisible: boolean) => send({ type: 'requested', isVisible }), [send]);
  const showControls = useCallback(() => setVisible(true), [setVisible]);
  const keepControls = useCallback(() => {
    showControls();
    send({ type: 'controlUsed' });
  }, [showControls, send]);
  usePlayerKeys(keyActions(situation), props, showControls);

  const tap = useTap((side) => send({ type: 'tap', side, atMs: Date.now() }), showControls);
  const swipe = useSwipe(renderMiniGuide !== undefined, (step) => {
    if (!situation.isBuffering) miniGuide.current?.fling(step);
  });

  // The overlay is unmounted and not hidden, because the gestures of a hidden overlay lose their views on iOS.
  if (props.hidePlayerOverlay) return null;
  return (
    <SafeAreaView
      edges={['left', 'right']}
      style={[styles.overlay, { backgroundColor: blackTransparent(look.isDimmed ? 0.5 : 0) }]}
    >
      {look.hasControls && !look.areControlsCovered && (
        <PictureButton onPress={showControls} isCovered={!situation.canHide} />
      )}
      <GestureDetector gesture={swipe}>
        <Pressable testID="player_picture" {...tap} accessible={false} tabIndex={-1} style={styles.surface}>
          {look.hasSpinner && <LoadingCircle style={styles.waiting} />}
          {look.hasAdShade && <AdGradientOverlay />}
          {props.showSeasons && props.seasonData && props.currentItem && (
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
          {look.hasControls && (
            <SwipeBelow value={swipe}>
              <OverlayControls {...props} look={look} machine={machine} />
            </SwipeBelow>
          )}
        </Pressable>
      </GestureDetector>
      {props.isLive &&
        props.channelId &&
        !situation.isDialogShown &&
        renderMiniGuide?.({
          ref: miniGuide,
          pageStyle,
          overlayVisible: situation.isShown,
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
  surface: { flex: 1, cursor: 'auto' },
  waiting: { position: 'absolute', inset: 0, pointerEvents: 'none' },
});
