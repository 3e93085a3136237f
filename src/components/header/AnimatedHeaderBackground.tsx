import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { APPIUM_KEYS } from 'src/components/testIds/appiumKeys';
import { usePageStyleFromTitle } from 'src/components/theme/pageStyle';
import { useHeaderHeight } from './headerHeight';
import { bandOpacity, gradientOpacity } from './headerOpacity';
import { NavigationGradient } from './NavigationGradient';

interface AnimatedHeaderBackgroundProps {
  scrollPosition: SharedValue<number>;
  /** The opacity of the coloured band while the page is scrolled to its top. */
  initialOpacityValue?: number;
  isGradientNeeded?: boolean;
}

export function AnimatedHeaderBackground({
  scrollPosition,
  initialOpacityValue = 0,
  isGradientNeeded,
}: AnimatedHeaderBackgroundProps) {
  const height = useHeaderHeight();
  const { backgroundColor } = usePageStyleFromTitle();
  const band = useAnimatedStyle(() => ({ opacity: bandOpacity(initialOpacityValue, height, scrollPosition.value) }));
  const gradient = useAnimatedStyle(() => ({
    opacity: gradientOpacity(initialOpacityValue, height, scrollPosition.value),
  }));
  return (
    <>
      <Animated.View
        testID={APPIUM_KEYS.HEADER.ANIMATED_BACKGROUND}
        style={[{ width: '100%', height, backgroundColor }, band]}
      />
      {isGradientNeeded && <NavigationGradient style={gradient} />}
    </>
  );
}
