import { LinearGradient } from 'expo-linear-gradient';
import type { ComponentProps } from 'react';
import { type ColorValue, StyleSheet } from 'react-native';
import Animated from 'react-native-reanimated';
import { usePageStyleFromTitle } from 'src/components/theme/pageStyle';
import { backgroundTransparent, hexColorToRGBA } from 'src/config/colors';

export const GRADIENT_HEIGHT = 58;

/** Eased at both ends: a linear fade has a visible edge. */
const alphas = [
  1, 0.9914, 0.9645, 0.9183, 0.8526, 0.7682, 0.6686, 0.5573, 0.4427, 0.3319, 0.2318, 0.1476, 0.0817, 0.0355, 0.0086, 0,
];
const locations = [
  0, 0.0667, 0.1333, 0.2, 0.2667, 0.3333, 0.4, 0.4667, 0.5333, 0.6, 0.6667, 0.7333, 0.8, 0.8667, 0.9333, 1,
];

type Stops<Value> = readonly [Value, Value, ...Value[]];

/** The header's colour running out over the page below it. */
export function NavigationGradient({ style }: { style?: ComponentProps<typeof Animated.View>['style'] }) {
  const { backgroundColor } = usePageStyleFromTitle();
  const colors = alphas.map((alpha) =>
    backgroundColor ? hexColorToRGBA(backgroundColor, alpha) : backgroundTransparent(alpha),
  );
  return (
    <Animated.View style={[styles.container, style]}>
      <LinearGradient
        colors={colors as unknown as Stops<ColorValue>}
        locations={locations as unknown as Stops<number>}
        style={styles.gradient}
      />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  container: { flex: 1 },
  gradient: { position: 'absolute', bottom: 0, left: 0, right: 0, height: GRADIENT_HEIGHT, opacity: 0.7 },
});
