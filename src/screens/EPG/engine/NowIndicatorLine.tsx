import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';

import { compositorLayer } from '../grid/compositorLayer';

interface NowIndicatorLineProps {
  x: SharedValue<number>;
  xNowOffset: SharedValue<number>;
  channelWidth: number;
  renderLine?: () => ReactNode;
}

/** The vertical line at the current time. It disappears when that time has scrolled behind the channels. */
export function NowIndicatorLine({ x, xNowOffset, channelWidth, renderLine }: NowIndicatorLineProps) {
  const place = useAnimatedStyle(() => ({
    transform: [{ translateX: xNowOffset.value - x.value + channelWidth }],
    opacity: x.value > xNowOffset.value ? 0 : 1,
  }));
  return <Animated.View style={[compositorLayer, styles.line, place]}>{renderLine?.()}</Animated.View>;
}

const styles = StyleSheet.create({
  line: { position: 'absolute', top: 0, bottom: 0, left: 0, flexDirection: 'row', pointerEvents: 'none' },
});
