import { LinearGradient } from 'expo-linear-gradient';
import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import Animated from 'react-native-reanimated';
import { colorsWithHexCode } from 'src/components/theme/fades';
import { usePageStyleFromTitle } from 'src/components/theme/pageStyle';

export const GRADIENT_HEIGHT = 58;

const locations = [
  0, 0.0667, 0.1333, 0.2, 0.2667, 0.3333, 0.4, 0.4667, 0.5333, 0.6, 0.6667, 0.7333, 0.8, 0.8667, 0.9333, 1,
] as const;

/** The header's colour running out over the page below it. */
export function NavigationGradient({ style }: { style?: ComponentProps<typeof Animated.View>['style'] }) {
  const { backgroundColor } = usePageStyleFromTitle();
  return (
    <Animated.View style={[styles.container, style]}>
      <LinearGradient colors={colorsWithHexCode(backgroundColor)} locations={locations} style={styles.gradient} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  container: { flex: 1 },
  gradient: { position: 'absolute', bottom: 0, left: 0, right: 0, height: GRADIENT_HEIGHT, opacity: 0.7 },
});
