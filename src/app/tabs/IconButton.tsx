import { View } from 'react-native';
import type { Icon } from 'src/components/images/drawIcon';
import { ICON_SIZE, type IconPosition, iconGaps, iconButtonStyles as styles } from './iconPosition';
import { TabButton, type TabButtonProps } from './TabButton';

interface IconButtonProps extends TabButtonProps {
  Icon?: Icon;
  iconPosition?: Lowercase<IconPosition>;
}

export function IconButton({ Icon, iconPosition = 'top', isFocused = true, ...buttonProps }: IconButtonProps) {
  const position = iconPosition.toUpperCase() as IconPosition;
  return (
    <TabButton {...buttonProps} isFocused={isFocused} position={position}>
      {Icon && (
        <View style={[styles.icon, iconGaps[position], isFocused && styles.focused]}>
          <Icon width={ICON_SIZE} height={ICON_SIZE} />
        </View>
      )}
    </TabButton>
  );
}
