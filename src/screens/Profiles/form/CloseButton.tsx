import { Pressable, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { TouchArea } from 'src/components/buttons/TouchArea';
import { CloseIcon } from 'src/components/images/icons';
import { PAGE_MARGIN } from 'src/components/theme/pageMargin';
import { topOffsetAndroid15 } from 'src/components/theme/topOffset';
import { useIdentify } from 'src/platform/assistance';
import { useTranslate } from 'src/services/locale/useTranslate';
import { UI_TEXT_KEYS } from 'src/translations/keys/uiTextKeys';

interface CloseButtonProps {
  onPress: () => void;
  color?: string;
  testID: string;
  style?: StyleProp<ViewStyle>;
}

/** Unless styled otherwise it floats in the screen's top right corner. */
export function CloseButton({ onPress, color, testID, style = styles.corner }: CloseButtonProps) {
  const identify = useIdentify();
  const translate = useTranslate();
  return (
    <Pressable
      role="button"
      onPress={onPress}
      {...identify(testID, translate(UI_TEXT_KEYS.CLOSE_BUTTON))}
      style={style}
    >
      <TouchArea />
      <CloseIcon fill={color} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  corner: { position: 'absolute', top: topOffsetAndroid15 + 12, right: PAGE_MARGIN },
});
