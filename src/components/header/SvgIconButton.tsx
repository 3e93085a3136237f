import type { Ref } from 'react';
import { type StyleProp, StyleSheet, TouchableOpacity, type View, type ViewStyle } from 'react-native';
import type { Icon } from 'src/components/images/drawIcon';
import { widthPercentageToDP } from 'src/components/theme/scaling';

interface SvgIconButtonProps {
  Svg: Icon;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
  svgStyle?: { width?: number; height?: number };
  testID?: string;
  fill?: string;
  stroke?: string;
  ref?: Ref<View>;
}

export function SvgIconButton({ Svg, onPress, style, svgStyle, testID, fill, stroke, ref }: SvgIconButtonProps) {
  return (
    <TouchableOpacity
      ref={ref}
      role="button"
      testID={testID}
      accessibilityLabel={testID}
      onPress={onPress}
      style={[styles.button, style]}
    >
      <Svg width={svgStyle?.width ?? 24} height={svgStyle?.height ?? 24} fill={fill} stroke={stroke} />
    </TouchableOpacity>
  );
}

const size = widthPercentageToDP(30);

const styles = StyleSheet.create({
  button: { width: size, height: size, alignItems: 'center', justifyContent: 'center' },
});
