import { type StyleProp, View, type ViewStyle } from 'react-native';
import type { Icon } from 'src/components/images/createIcon';
import { useTestProps } from 'src/platform/accessibility';

interface QualifiersProps {
  Icon?: Icon;
  containerStyle?: StyleProp<ViewStyle>;
  testID?: string;
  /** The icon's name for screen readers. Leave it out if a text beside the icon says the same. */
  label?: string;
  bodyColor?: string;
}

/** One of the icons that describe an item, such as its age rating. */
export function Qualifiers({ Icon, containerStyle, testID, label, bodyColor }: QualifiersProps) {
  const testProps = useTestProps();
  if (!Icon) return null;
  return (
    <View accessible={!!label} role={label ? 'img' : undefined} {...testProps(testID, label)} style={containerStyle}>
      <Icon width={20} height={20} fill={bodyColor} />
    </View>
  );
}
