import { StyleSheet, View } from 'react-native';
import Animated, { Extrapolation, interpolate, type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { useSelector } from 'react-redux';
import { ScreenCastButton } from 'src/components/cast/ScreenCastButton';
import { useOpenCastDialog } from 'src/components/cast/useOpenCastDialog';
import { commonStyles } from 'src/components/theme/commonStyles';
import { selectIfSignedIn } from 'src/store/user/selectors';
import { HEADER_HEIGHT } from './headerHeight';
import { SimpleNavigationHeaderRight, type SimpleNavigationHeaderRightProps } from './SimpleNavigationHeaderRight';

interface SimpleNavigationHeaderRightWithCastProps extends SimpleNavigationHeaderRightProps {
  scrollPosition?: SharedValue<number>;
}

export function SimpleNavigationHeaderRightWithCast({
  scrollPosition,
  ...closeProps
}: SimpleNavigationHeaderRightWithCastProps) {
  const isSignedIn = useSelector(selectIfSignedIn);
  const openCastDialog = useOpenCastDialog();
  // Over a picture the button needs a dark background. It fades out while the header's own background fades in.
  const ground = useAnimatedStyle(() => {
    const alpha = scrollPosition
      ? interpolate(scrollPosition.value, [0, HEADER_HEIGHT], [0.5, 0], Extrapolation.CLAMP)
      : 0;
    return { backgroundColor: `rgba(0,0,0,${alpha})` };
  });
  return (
    <View style={commonStyles.flexRow}>
      {isSignedIn && (
        <Animated.View style={[styles.castGround, ground]}>
          <ScreenCastButton onPress={openCastDialog} />
        </Animated.View>
      )}
      <SimpleNavigationHeaderRight {...closeProps} />
    </View>
  );
}

const styles = StyleSheet.create({
  castGround: { width: 36, height: 36, borderRadius: 18, alignItems: 'center', justifyContent: 'center' },
});
