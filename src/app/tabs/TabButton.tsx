import type { ReactNode } from 'react';
import { Pressable, View } from 'react-native';
import { useTestProps } from 'src/platform/accessibility';
import { ICON_POSITION, type IconPosition, iconButtonStyles as styles } from './iconPosition';

export interface TabButtonProps {
  onPress?: () => void;
  /** True for a button that keeps its own width and is centred in its space. */
  sticky?: boolean;
  isFocused?: boolean;
  testID?: string;
  /** What a screen reader says. */
  label?: string;
}

export function TabButton({
  onPress,
  sticky = true,
  isFocused = true,
  testID,
  label,
  position,
  children,
}: TabButtonProps & { position: IconPosition; children: ReactNode }) {
  const testProps = useTestProps();
  return (
    <Pressable
      role="tab"
      aria-selected={isFocused}
      {...testProps(testID, label)}
      onPress={onPress}
      style={({ pressed }) => [sticky ? styles.sticky : styles.free, pressed && styles.pressed]}
    >
      <View style={[styles.box, position === ICON_POSITION.LEFT && styles.row]}>{children}</View>
    </Pressable>
  );
}
