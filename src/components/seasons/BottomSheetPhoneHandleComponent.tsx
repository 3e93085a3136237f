import { StyleSheet, View } from 'react-native';
import Animated, { Extrapolation, interpolate, type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { SvgIconButton } from 'src/components/buttons/SvgIconButton';
import { HEADER_HEIGHT, useHeaderHeight } from 'src/components/header/headerHeight';
import { CloseIcon } from 'src/components/images/icons';
import { StyledText } from 'src/components/text/StyledText';
import { COLOR, whiteTransparent } from 'src/config/colors';
import { useTranslate } from 'src/services/locale/useTranslate';
import { UI_TEXT_KEYS } from 'src/translations/keys/uiTextKeys';

interface BottomSheetPhoneHandleComponentProps {
  /** The position of the sheet: 0 at its first height, 1 when it covers the whole screen. */
  animatedIndex: SharedValue<number>;
  onClosePress: () => void;
}

/** The sheet's header. It grows while the sheet is pulled up over the whole screen. */
export function BottomSheetPhoneHandleComponent({ animatedIndex, onClosePress }: BottomSheetPhoneHandleComponentProps) {
  const translate = useTranslate();
  const height = useHeaderHeight();
  const growing = useAnimatedStyle(() => ({
    opacity: interpolate(animatedIndex.value, [0.9, 1], [0, 1], Extrapolation.CLAMP),
    height: interpolate(animatedIndex.value, [0.7, 1], [0, height], Extrapolation.CLAMP),
  }));
  return (
    <Animated.View style={[styles.bar, growing]}>
      <View style={styles.row}>
        <StyledText role="heading" category="title3" color="high_contrast">
          {translate(UI_TEXT_KEYS.SCREEN_DETAIL_SEASONS_TAB_SELECTOR)}
        </StyledText>
        <SvgIconButton
          Svg={CloseIcon}
          fill={COLOR.WHITE}
          label={translate(UI_TEXT_KEYS.DETAILS_CLOSE_BUTTON)}
          onPress={onClosePress}
        />
      </View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  bar: {
    justifyContent: 'flex-end',
    overflow: 'hidden',
    backgroundColor: COLOR.background,
    borderBottomWidth: 1,
    borderBottomColor: whiteTransparent(0.1),
  },
  row: {
    height: HEADER_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 16,
  },
});
