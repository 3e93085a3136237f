import { StyleSheet, View } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { SvgIconButton } from 'src/components/buttons/SvgIconButton';
import { HEADER_HEIGHT } from 'src/components/header/headerHeight';
import { BackIcon } from 'src/components/images/icons';
import { APPIUM_KEYS } from 'src/components/testIds/appiumKeys';
import { commonStyles } from 'src/components/theme/commonStyles';
import { isTablet } from 'src/platform/screen/scaling';
import { LANGUAGE_KEYS } from 'src/translations/keys/languageKeys';

interface DetailsNavigationHeaderLeftProps {
  onBack: () => void;
  /** The scroll position of the page. */
  scrollPosition: SharedValue<number>;
  bodyColor?: string;
}

/** The back button. On phones it has a dark background while it is above the page's picture. */
export function DetailsNavigationHeaderLeft({ onBack, scrollPosition, bodyColor }: DetailsNavigationHeaderLeftProps) {
  const ground = useAnimatedStyle(() => ({
    backgroundColor: `rgba(0,0,0,${isTablet ? 0 : groundAlpha(scrollPosition.value)})`,
  }));
  return (
    <View style={[commonStyles.flexRow, commonStyles.headerDefaultPaddingLeft]}>
      <Animated.View style={[styles.ground, ground]}>
        <SvgIconButton
          Svg={BackIcon}
          stroke={bodyColor}
          svgStyle={styles.icon}
          style={styles.button}
          testID={APPIUM_KEYS.COMMON.BACK_BUTTON}
          label={LANGUAGE_KEYS.BACK_BUTTON}
          onPress={onBack}
        />
      </Animated.View>
    </View>
  );
}

/** Returns the opacity of the background behind the back button. Runs on the UI thread. */
function groundAlpha(scroll: number): number {
  'worklet';
  return 0.5 * Math.min(1, Math.max(0, 1 - scroll / HEADER_HEIGHT));
}

const SIZE = 36;

const styles = StyleSheet.create({
  ground: { width: SIZE, height: SIZE, borderRadius: SIZE / 2 },
  button: { width: SIZE, height: SIZE, marginLeft: isTablet ? -9 : 0 },
  icon: { width: 24, height: 24 },
});
