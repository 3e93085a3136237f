import { StyleSheet } from 'react-native';
import Animated, { Extrapolation, interpolate, type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { BottomOverlaySection } from '../controls/BottomOverlaySection';
import { MidOverlaySection } from '../controls/MidOverlaySection';
import { TopOverlaySection } from '../controls/TopOverlaySection';
import type { PlayerOverlayProps } from '../overlayProps';
import { FlashDiscs } from './FlashDiscs';
import type { useOverlayMachine } from './useOverlayMachine';
import type { visibleLayers } from './visibleLayers';

interface OverlayControlsProps extends PlayerOverlayProps {
  layers: ReturnType<typeof visibleLayers>;
  machine: ReturnType<typeof useOverlayMachine>;
  miniGuidePosition: SharedValue<number>;
}

/** The position of the mini guide at which the controls have faded out, so that its tiles don't lie on their texts. */
const COVERED_AT = 0.3;

/** The buttons, the title and the slider. After each use, they stay on the screen for a while. */
export function OverlayControls({ layers, machine, miniGuidePosition, ...props }: OverlayControlsProps) {
  const { pageStyle, isOverlayShown = false } = props;
  const { send, isLit, opacity } = machine;
  const withHideRestart =
    <Arguments extends unknown[]>(action?: (...given: Arguments) => void) =>
    (...given: Arguments) => {
      action?.(...given);
      send({ type: 'controlUsed' });
    };
  const close = () => {
    if (!props.onCloseModal) return;
    if (!props.embedded) send({ type: 'closed' });
    props.onCloseModal();
  };
  const fading = useAnimatedStyle(() => ({
    opacity: opacity.value * interpolate(miniGuidePosition.value, [0, COVERED_AT], [1, 0], Extrapolation.CLAMP),
  }));
  const sections = { ...props, bodyColor: pageStyle.bodyColor };

  return (
    <Animated.View
      // `pointerEvents` is a prop here and not a style, because browsers ignore it in animated styles. The layer would
      // then block presses on the picture below.
      pointerEvents="box-none"
      // The controls must stay while a keyboard user moves the focus between them, even if no button has been pressed
      // yet.
      onFocus={() => send({ type: 'controlUsed' })}
      onTouchStart={() => send({ type: 'controlTouched' })}
      style={[styles.controls, fading, layers.areControlsCovered && styles.hidden]}
    >
      <FlashDiscs isLit={isLit} color={pageStyle.bodyColor} />
      <TopOverlaySection {...sections} showOverlay={isOverlayShown} onCloseModal={withHideRestart(close)} />
      <MidOverlaySection
        {...sections}
        showOverlay={layers.hasTransport}
        needsLeftDoubleTapGradient={isLit.left}
        needsRightDoubleTapGradient={isLit.right}
        onSkipBackward={withHideRestart(props.onSkipBackward)}
        onPlayPause={withHideRestart(props.onPlayPause)}
        onSkipForward={withHideRestart(props.onSkipForward)}
      />
      <BottomOverlaySection
        {...sections}
        showOverlay={layers.hasProgress && !layers.areControlsCovered}
        onSkipBackward={withHideRestart(props.onSkipBackward)}
        onSkipForward={withHideRestart(props.onSkipForward)}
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
  controls: { position: 'absolute', inset: 0 },
  hidden: { display: 'none' },
});
