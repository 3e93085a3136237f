import type { Ref } from 'react';
import { Pressable, type StyleProp, StyleSheet, type View, type ViewStyle } from 'react-native';
import type { Icon } from 'src/components/images/createIcon';
import { useTestProps } from 'src/platform/accessibility';
import { keyboardFocus } from 'src/platform/keyboardFocus';
import { widthPercentageToDP } from 'src/platform/screen/scaling';
import { useTranslate } from 'src/services/locale/useTranslate';
import { HitSlop } from './HitSlop';

interface SvgIconButtonProps {
  Svg: Icon;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
  svgStyle?: { width?: number; height?: number };
  testID?: string;
  /** The button's name for screen readers: a text key, or the text itself. */
  label: string;
  fill?: string;
  stroke?: string;
  ref?: Ref<View>;
}

export function SvgIconButton({ Svg, onPress, style, svgStyle, testID, label, fill, stroke, ref }: SvgIconButtonProps) {
  const testProps = useTestProps();
  const translate = useTranslate();
  return (
    <Pressable
      ref={ref}
      role="button"
      {...testProps(testID, translate(label))}
      onPress={keyboardFocus.trackPress(onPress)}
      style={({ pressed }) => [styles.button, style, pressed && styles.pressed]}
    >
      <HitSlop />
      <Svg width={svgStyle?.width ?? 24} height={svgStyle?.height ?? 24} fill={fill} stroke={stroke} />
    </Pressable>
  );
}

export const ICON_BUTTON_SIZE = widthPercentageToDP(30);

const styles = StyleSheet.create({
  button: { width: ICON_BUTTON_SIZE, height: ICON_BUTTON_SIZE, alignItems: 'center', justifyContent: 'center' },
  pressed: { opacity: 0.5 },
});
