import { View } from 'react-native';
import type { Icon } from 'src/components/images/createIcon';
import { FittedText } from 'src/platform/fittedText';
import { ICON_SIZE, type IconPosition, iconGaps, iconButtonStyles as styles } from './iconPosition';
import { TabButton, type TabButtonProps } from './TabButton';

interface IconButtonProps extends TabButtonProps {
  /** Without an icon, the button shows its label. */
  Icon?: Icon;
  color?: string;
  iconPosition?: Lowercase<IconPosition>;
}

export function IconButton({ Icon, color, iconPosition = 'top', isFocused = true, ...buttonProps }: IconButtonProps) {
  const position = iconPosition.toUpperCase() as IconPosition;
  return (
    <TabButton {...buttonProps} isFocused={isFocused} position={position}>
      {Icon ? (
        <View style={[styles.icon, iconGaps[position], isFocused && styles.focused]}>
          <Icon width={ICON_SIZE} height={ICON_SIZE} fill={color} />
        </View>
      ) : (
        <FittedText minimumFontScale={0.75} style={[styles.text, { color }, isFocused && styles.focused]}>
          {buttonProps.label}
        </FittedText>
      )}
    </TabButton>
  );
}
