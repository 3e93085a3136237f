import type { ComponentType, Ref } from 'react';
import { Pressable, type StyleProp, StyleSheet, type TextStyle, type View, type ViewStyle } from 'react-native';
import { useSelector } from 'react-redux';
import { Fonts } from 'src/components/text/fonts';
import { LocalizedText } from 'src/components/text/LocalizedText';
import { StyledText } from 'src/components/text/StyledText';
import { lightGrey } from 'src/config/colors';
import { useTestProps } from 'src/platform/accessibility';
import { keyboardFocus } from 'src/platform/keyboardFocus';
import { heightPercentageToDP, widthPercentageToDP } from 'src/platform/screen/scaling';
import { selectDefaultPageStyle } from 'src/store/config/selectors';

interface ActionButtonProps {
  ref?: Ref<View>;
  /** A text key, or the text itself when `isLocalized` is false. */
  title: string;
  isLocalized?: boolean;
  onPress?: () => void;
  buttonStyle?: StyleProp<ViewStyle>;
  buttonTextStyle?: StyleProp<TextStyle>;
  IconSvg?: ComponentType<{ width?: number; height?: number }>;
  svgStyle?: { width?: number; height?: number };
  testID?: string;
  /** Fills the button with the page's primary colour. */
  primaryButton?: boolean;
  borderOverwrite?: string;
}

export function ActionButton({
  ref,
  title,
  isLocalized = true,
  onPress,
  buttonStyle,
  buttonTextStyle,
  IconSvg,
  svgStyle,
  testID,
  primaryButton = false,
  borderOverwrite = lightGrey(0.7),
}: ActionButtonProps) {
  const testProps = useTestProps();
  const { primaryColor } = useSelector(selectDefaultPageStyle);
  return (
    <Pressable
      ref={ref}
      role="button"
      {...testProps(testID)}
      onPress={keyboardFocus.trackPress(onPress)}
      style={({ pressed }) => [
        styles.button,
        buttonStyle,
        { borderColor: borderOverwrite, backgroundColor: primaryButton ? primaryColor : 'transparent' },
        pressed && styles.pressed,
      ]}
    >
      {IconSvg && <IconSvg width={svgStyle?.width ?? 24} height={svgStyle?.height ?? 24} />}
      <StyledText style={[styles.title, buttonTextStyle]}>
        {isLocalized ? <LocalizedText textKey={title} /> : title}
      </StyledText>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: {
    width: widthPercentageToDP(328),
    minHeight: 40,
    marginTop: heightPercentageToDP(12),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    alignSelf: 'center',
    gap: 8,
    borderRadius: 4,
    borderWidth: 2,
  },
  pressed: { opacity: 0.5 },
  title: { fontFamily: Fonts.main.bold, fontSize: 16, color: lightGrey(1), textAlign: 'center' },
});
