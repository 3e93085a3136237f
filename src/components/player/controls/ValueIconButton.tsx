import { Pressable, type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import type { Icon } from 'src/components/images/createIcon';
import { Fonts } from 'src/components/text/fonts';
import { StyledText } from 'src/components/text/StyledText';
import { useTestProps } from 'src/platform/accessibility';
import { widthPercentageToDP } from 'src/platform/screen/scaling';

interface ValueIconButtonProps {
  Svg: Icon;
  fill?: string;
  style?: StyleProp<ViewStyle>;
  svgStyle?: { width?: number; height?: number };
  textStyle?: StyleProp<TextStyle>;
  /** A text that is shown over the icon, such as the number of seconds on a skip button. */
  value?: number | string;
  disabled?: boolean;
  onPress?: () => void;
  testID?: string;
  /** The name for screen readers. */
  label?: string;
}

export function ValueIconButton({
  Svg,
  fill,
  style,
  svgStyle,
  textStyle,
  value,
  disabled = false,
  onPress,
  testID,
  label,
}: ValueIconButtonProps) {
  const testProps = useTestProps();
  return (
    <Pressable
      role="button"
      {...testProps(testID, label)}
      disabled={disabled}
      onPress={onPress}
      style={({ pressed }) => [styles.button, style, (disabled || pressed) && styles.faded]}
    >
      <Svg width={svgStyle?.width ?? 24} height={svgStyle?.height ?? 24} fill={fill} />
      {value !== undefined && (
        // The icon around the text doesn't grow with the device's letters.
        <StyledText maxFontSizeMultiplier={1} style={[styles.value, textStyle]}>
          {value}
        </StyledText>
      )}
    </Pressable>
  );
}

const size = widthPercentageToDP(38);

const styles = StyleSheet.create({
  button: { width: size, height: size, alignItems: 'center', justifyContent: 'center' },
  faded: { opacity: 0.5 },
  value: {
    position: 'absolute',
    color: 'white',
    fontFamily: Fonts.main.bold,
    fontSize: 16,
    letterSpacing: -0.4,
  },
});
