import { StyleSheet } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { BottomOverlaySection } from '../controls/BottomOverlaySection';
import { MidOverlaySection } from '../controls/MidOverlaySection';
import { TopOverlaySection } from '../controls/TopOverlaySection';
import type { PlayerOverlayProps } from '../overlayProps';
import { FlashDiscs } from './FlashDiscs';
import type { useOverlayMachine } from './useOverlayMachine';

interface OverlayControlsProps extends PlayerOverlayProps {
  hasError: boolean;
  machine: ReturnType<typeof useOverlayMachine>;
}

/** The buttons, the title and the slider. Using one of them keeps them on the screen for a while. */
export function OverlayControls({ hasError, machine, ...props }: OverlayControlsProps) {
  const { pageStyle, isOverlayShown = false, readyToPlay = false, showSeasons = false } = props;
  const { send, isLit, opacity } = machine;
  const withHideRestart =
    <Arguments extends unknown[]>(action?: (...given: Arguments) => void) =>
    (...given: Arguments) => {
      action?.(...given);
      send({ type: 'controlUsed' });
    };
  const fading = useAnimatedStyle(() => ({ opacity: opacity.value }));
  const areShown = isOverlayShown && !showSeasons;
  const sections = { ...props, bodyColor: pageStyle.bodyColor };

  return (
    <Animated.View style={[styles.controls, fading, showSeasons && styles.hidden]}>
      <FlashDiscs isLit={isLit} color={pageStyle.bodyColor} />
      <TopOverlaySection {...sections} showOverlay={areShown} onCloseModal={withHideRestart(props.onCloseModal)} />
      <MidOverlaySection
        {...sections}
        // The error's text stands in their place, and there is no picture for them to move.
        showOverlay={areShown && readyToPlay && !hasError}
        needsLeftDoubleTapGradient={isLit.left}
        needsRightDoubleTapGradient={isLit.right}
        onSkipBackward={withHideRestart(props.onSkipBackward)}
        onPlayPause={withHideRestart(props.onPlayPause)}
        onSkipForward={withHideRestart(props.onSkipForward)}
      />
      <BottomOverlaySection
        {...sections}
        showOverlay={(hasError || (readyToPlay && isOverlayShown)) && !showSeasons}
        onSlidingStart={() => {
          send({ type: 'dragStarted' });
          props.onSlidingStart?.();
        }}
        onSlidingComplete={withHideRestart(props.onSlidingComplete)}
      />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  controls: { position: 'absolute', inset: 0, pointerEvents: 'box-none' },
  hidden: { display: 'none' },
});
