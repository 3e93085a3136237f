import { avatarPlaceholder } from 'src/components/images/Images';
import { Image } from 'src/platform/image';
import { ICON_POSITION, type IconPosition, iconGaps, iconButtonStyles as styles } from './iconPosition';
import { TabButton, type TabButtonProps } from './TabButton';

interface IconUrlButtonProps extends TabButtonProps {
  url?: string;
  tintColor?: string;
  iconPosition?: IconPosition;
  onError?: () => void;
}

export function IconUrlButton({
  url,
  tintColor,
  iconPosition = ICON_POSITION.TOP,
  isFocused = true,
  onError,
  ...buttonProps
}: IconUrlButtonProps) {
  return (
    <TabButton {...buttonProps} isFocused={isFocused} position={iconPosition}>
      <Image
        source={url || avatarPlaceholder}
        tintColor={url ? tintColor : undefined}
        cachePolicy="memory-disk"
        priority="high"
        contentFit="contain"
        onError={onError}
        style={[styles.icon, iconGaps[iconPosition], isFocused && styles.focused]}
      />
    </TabButton>
  );
}
