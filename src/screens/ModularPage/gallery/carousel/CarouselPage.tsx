import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { distanceToWindow } from './pageRules';

interface CarouselPageProps {
  index: number;
  count: number;
  width: number;
  /** The carousel's position in pages. */
  position: SharedValue<number>;
  children: ReactNode;
}

export function CarouselPage({ index, count, width, position, children }: CarouselPageProps) {
  const place = useAnimatedStyle(
    () => ({ transform: [{ translateX: distanceToWindow(index, position.value, count) * width }] }),
    [index, count, width, position],
  );
  return <Animated.View style={[styles.page, { width }, place]}>{children}</Animated.View>;
}

const styles = StyleSheet.create({
  page: { position: 'absolute', height: '100%', pointerEvents: 'box-none' },
});
