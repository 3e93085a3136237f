import { useEffect, useLayoutEffect } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { FullWindowOverlay } from 'react-native-screens';
import { useLatestFunction } from '../react/useLatestFunction';
import type { CoveringWindowProps } from './types';

/**
 * A layer above all that the app's own window shows. iOS presents one `Modal` at a time: a second one, or one that opens
 * while another still fades out, is dropped without a word and never comes. Layers know no such order. They also turn with
 * the screen, and what a covered one holds stays as it is.
 */
export const LayerWindow = ({ visible = true, ...props }: CoveringWindowProps) => visible && <Layer {...props} />;

function Layer({ children, animationType = 'fade', onShow }: CoveringWindowProps) {
  // Before the effects of the content, which may ask for the keyboard itself.
  useLayoutEffect(() => Keyboard.dismiss(), []);
  const tellShown = useLatestFunction(() => onShow?.());
  useEffect(() => tellShown(), []);
  return (
    // What is pressed in the layer is no business of the row or tile that the window belongs to. It is caught outside the
    // layer's native views, since iOS scrolls nothing inside a view that holds the touch.
    <View onStartShouldSetResponder={() => true} style={styles.anchor}>
      <FullWindowOverlay>
        <Animated.View style={[styles.layer, appearances[animationType]]}>{children}</Animated.View>
      </FullWindowOverlay>
    </View>
  );
}

// The library's layout animations are no choice here: with them the layer would stay after its end, and take all presses.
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
