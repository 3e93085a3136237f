import { memo, type Ref } from 'react';
import { StyleSheet, Text, type TextProps } from 'react-native';
import { Fonts } from './fonts';
import { type ETextCategory, type ETextColor, textColorStyles, textSizeStyles } from './textTokens';

export { ETextCategory, ETextColor } from './textTokens';

interface StyledTextProps extends TextProps {
  ref?: Ref<Text>;
  category?: ETextCategory;
  color?: ETextColor;
  bold?: boolean;
  center?: boolean;
}

/** A text in the sizes and colours of the design. The caller's own `style` overrides them. */
export const StyledText = memo(function StyledText({
  category,
  color,
  bold,
  center,
  style,
  ...textProps
}: StyledTextProps) {
  return (
    <Text
      {...textProps}
      style={[
        color && textColorStyles[color],
        category && textSizeStyles[category],
        bold && styles.bold,
        center && styles.center,
        style,
      ]}
    />
  );
});

const styles = StyleSheet.create({
  bold: { fontFamily: Fonts.main.bold },
  center: { textAlign: 'center' },
});
