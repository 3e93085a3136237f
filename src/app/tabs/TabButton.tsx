import type { ReactNode } from 'react';
import { TouchableOpacity, View } from 'react-native';
import { ICON_POSITION, type IconPosition, iconButtonStyles as styles } from './iconPosition';

export interface TabButtonProps {
  onPress?: () => void;
  /** Keeps its own width in the middle of its place. */
  sticky?: boolean;
  isFocused?: boolean;
  testID?: string;
}

export function TabButton({
  onPress,
  sticky = true,
  isFocused = true,
  testID,
  position,
  children,
}: TabButtonProps & { position: IconPosition; children: ReactNode }) {
  return (
    <TouchableOpacity
      role="tab"
      aria-selected={isFocused}
      testID={testID}
      accessibilityLabel={testID}
      onPress={onPress}
      style={sticky ? styles.sticky : styles.free}
    >
      <View style={[styles.box, position === ICON_POSITION.LEFT && styles.row]}>{children}</View>
    </TouchableOpacity>
  );
}
