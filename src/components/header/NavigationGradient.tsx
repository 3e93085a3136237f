import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import Animated from 'react-native-reanimated';
import { colorsWithHexCode } from 'src/components/theme/fades';
import { usePageStyleFromTitle } from 'src/components/theme/pageStyle';
import { GradientView } from 'src/platform/gradient';

export const GRADIENT_HEIGHT = 58;

/** Lets the header's colour fade out over the top of the page. */
export function NavigationGradient({ style }: { style?: ComponentProps<typeof Animated.View>['style'] }) {
  const { backgroundColor } = usePageStyleFromTitle();
  return (
    <Animated.View style={[styles.container, style]}>
      <GradientView colors={colorsWithHexCode(backgroundColor)} style={styles.gradient} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  container: { flex: 1 },
  gradient: { position: 'absolute', bottom: 0, left: 0, right: 0, height: GRADIENT_HEIGHT, opacity: 0.7 },
});
