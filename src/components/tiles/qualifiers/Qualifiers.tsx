import { type StyleProp, View, type ViewStyle } from 'react-native';
import type { Icon } from 'src/components/images/drawIcon';

interface QualifiersProps {
  Icon?: Icon;
  containerStyle?: StyleProp<ViewStyle>;
  testID?: string;
  bodyColor?: string;
}

/** One of an item's qualifier icons. */
export const Qualifiers = ({ Icon, containerStyle, testID, bodyColor }: QualifiersProps) =>
  Icon ? (
    <View style={containerStyle} testID={testID} accessibilityLabel={testID}>
      <Icon width={20} height={20} fill={bodyColor} />
    </View>
  ) : null;
