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

/**
 * The content of the sheet. While the sheet is down, it is only visible together with the player's controls, and half
 * transparent.
 */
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
        {/* While the sheet is down, the tiles only show that it can be pulled up. They can't be pressed. */}
        <InertView isInert={!isShow} style={styles.content}>
          {children}
        </InertView>
      </Pressable>
    </Animated.View>
  );
}

const styles = StyleSheet.create({ content: { flex: 1, cursor: 'auto' } });
