import { Pressable, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { HitSlop } from 'src/components/buttons/HitSlop';
import { CloseIcon } from 'src/components/images/icons';
import { PAGE_MARGIN } from 'src/components/theme/pageMargin';
import { useTestProps } from 'src/platform/accessibility';
import { useTranslate } from 'src/services/locale/useTranslate';
import { UI_TEXT_KEYS } from 'src/translations/keys/uiTextKeys';

interface CloseButtonProps {
  onPress: () => void;
  color?: string;
  testID: string;
  /** Renders the button in the normal layout instead of in the top right corner of the screen. */
  isInline?: boolean;
}

export function CloseButton({ onPress, color, testID, isInline = false }: CloseButtonProps) {
  const testProps = useTestProps();
  const translate = useTranslate();
  const { top } = useSafeAreaInsets();
  return (
    <Pressable
      role="button"
      onPress={onPress}
      {...testProps(testID, translate(UI_TEXT_KEYS.CLOSE_BUTTON))}
      style={!isInline && [styles.corner, { marginTop: top }]}
    >
      <HitSlop />
      <CloseIcon fill={color} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  corner: { position: 'absolute', top: 12, right: PAGE_MARGIN },
});
