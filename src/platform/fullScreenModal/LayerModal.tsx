import { useEffect, useLayoutEffect } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { FullWindowOverlay } from 'react-native-screens';
import { useStableCallback } from '../react/useStableCallback';
import type { FullScreenModalProps } from './types';

/**
 * The modal on iOS: a layer above everything else that the app shows. iOS shows only one `Modal` at a time. A second
 * one, or one that opens while another still fades out, never appears, and there is no error. Layers don't have this
 * limit. They also rotate with the screen, and a covered layer keeps its state.
 */
export const LayerModal = ({ visible = true, ...props }: FullScreenModalProps) => visible && <Layer {...props} />;

function Layer({ children, animationType = 'fade', onShow, onRequestClose }: FullScreenModalProps) {
  // Closes the keyboard of the screen behind the modal. This is a layout effect, so that it runs before the effects of
  // the modal's content, which may open the keyboard again.
  useLayoutEffect(() => Keyboard.dismiss(), []);
  const notifyShown = useStableCallback(() => onShow?.());
  useEffect(() => notifyShown(), []);
  return (
    // This view captures the touches in the modal. Without it, they would also press the row or tile that has opened
    // the modal. The view is outside the native overlay, because iOS scrolls nothing inside a view that captures the
    // touch.
    <View onStartShouldSetResponder={() => true} style={styles.anchor}>
      <FullWindowOverlay>
        <Animated.View onAccessibilityEscape={onRequestClose} style={[styles.layer, appearances[animationType]]}>
          {children}
        </Animated.View>
      </FullWindowOverlay>
    </View>
  );
}

// CSS animations, because with the layout animations of `react-native-reanimated` a closed layer would stay on the
// screen and take all touches.
const appearing = { animationDuration: 300, animationFillMode: 'both' } as const;
const appearances = {
  none: undefined,
  fade: { ...appearing, animationName: { from: { opacity: 0 }, to: { opacity: 1 } } },
  slide: {
    ...appearing,
    animationName: { from: { transform: [{ translateY: '100%' }] }, to: { transform: [{ translateY: '0%' }] } },
  },
} as const;

const styles = StyleSheet.create({
  anchor: { position: 'absolute' },
  layer: { flex: 1 },
});
