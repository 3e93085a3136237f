import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { APPIUM_KEYS } from 'src/components/testIds/appiumKeys';
import { Fonts } from 'src/components/text/fonts';
import { roomForDescenders } from 'src/components/text/roomForDescenders';
import { COLOR } from 'src/config/colors';
import { useHeaderHeight } from './headerHeight';
import { fadeInOver } from './headerOpacity';

interface AnimatedHeaderTitleProps {
  scrollPosition: SharedValue<number>;
  headerTitle?: string;
  headerStyle?: StyleProp<TextStyle>;
}

/** The page's title in the header. It fades in while the page's own headline scrolls away. */
export function AnimatedHeaderTitle({ scrollPosition, headerTitle, headerStyle }: AnimatedHeaderTitleProps) {
  const height = useHeaderHeight();
  const fading = useAnimatedStyle(() => ({ opacity: fadeInOver(height, scrollPosition.value) }));
  if (!headerTitle) return null;
  return (
    <Animated.Text
      testID={APPIUM_KEYS.HEADER.ANIMATED_TITLE}
      numberOfLines={1}
      style={[styles.title, headerStyle, fading]}
    >
      {headerTitle}
    </Animated.Text>
  );
}

const styles = StyleSheet.create({
  title: {
    flexShrink: 1,
    color: COLOR.highContrast,
    fontFamily: Fonts.main.bold,
    fontSize: 20,
    lineHeight: 24,
    ...roomForDescenders(4),
  },
});
