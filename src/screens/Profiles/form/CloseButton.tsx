import { Pressable, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { TouchArea } from 'src/components/buttons/TouchArea';
import { CloseIcon } from 'src/components/images/icons';
import { PAGE_MARGIN } from 'src/components/theme/pageMargin';
import { useIdentify } from 'src/platform/assistance';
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
  const identify = useIdentify();
  const translate = useTranslate();
  const { top } = useSafeAreaInsets();
  return (
    <Pressable
      role="button"
      onPress={onPress}
      {...identify(testID, translate(UI_TEXT_KEYS.CLOSE_BUTTON))}
      style={!isInline && [styles.corner, { marginTop: top }]}
    >
      <TouchArea />
      <CloseIcon fill={color} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  corner: { position: 'absolute', top: 12, right: PAGE_MARGIN },
});
