import { useBottomSheet } from '@gorhom/bottom-sheet';
import type { ReactNode } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import Animated, { Extrapolation, interpolate, useAnimatedStyle } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { InertView } from 'src/platform/inertView';

interface SheetContentProps {
  isShow: boolean;
  overlayVisible: boolean;
  onPress: () => void;
  children: ReactNode;
}

/** Shines through while the controls show, and is clear once it is up. */
export function SheetContent({ isShow, overlayVisible, onPress, children }: SheetContentProps) {
  const { left } = useSafeAreaInsets();
  const { animatedIndex } = useBottomSheet();
  const opacityWhenDown = overlayVisible && !isShow ? 0.5 : 0;
  const fading = useAnimatedStyle(() => ({
    opacity: interpolate(animatedIndex.value, [0, 0.5, 1], [opacityWhenDown, 0.8, 1], Extrapolation.CLAMP),
  }));
  return (
    <Animated.View testID="mini_epg" style={[styles.content, { paddingLeft: left }, fading]}>
      <Pressable accessible={false} tabIndex={-1} onPress={onPress} style={styles.content}>
        {/* Down there the tiles are only a hint of what can be pulled up. */}
        <InertView isInert={!isShow} style={styles.content}>
          {children}
        </InertView>
      </Pressable>
    </Animated.View>
  );
}

const styles = StyleSheet.create({ content: { flex: 1, cursor: 'auto' } });
