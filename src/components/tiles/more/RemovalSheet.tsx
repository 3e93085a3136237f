import { Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { DialogWindow } from 'src/components/dialogs/DialogWindow';
import { Fonts } from 'src/components/text/fonts';
import { LocalizedText } from 'src/components/text/LocalizedText';
import { blackTransparent, whiteTransparent } from 'src/config/colors';
import type { PageStyling } from 'src/config/types';
import { heightPercentageToDP, widthPercentageToDP } from 'src/platform/screen/scaling';
import { useTranslate } from 'src/services/locale/useTranslate';
import { UI_TEXT_KEYS } from 'src/translations/keys/uiTextKeys';
import type { RemovalOption } from './removalOptions';

interface RemovalSheetProps {
  options: readonly RemovalOption[];
  pageStyle: PageStyling;
  onChoose: (option: RemovalOption) => void;
  onClose: () => void;
}

export function RemovalSheet({ options, pageStyle, onChoose, onClose }: RemovalSheetProps) {
  const { bottom } = useSafeAreaInsets();
  const translate = useTranslate();
  const { bodyColor, foregroundColor } = pageStyle;
  return (
    <DialogWindow onRequestClose={onClose}>
      <Pressable
        role="button"
        aria-label={translate(UI_TEXT_KEYS.CLOSE_BUTTON)}
        onPress={onClose}
        style={styles.backdrop}
      />
      <View style={[styles.sheet, { backgroundColor: foregroundColor, paddingBottom: bottom }]}>
        {options.map((option) => (
          <Pressable key={option.title} role="button" onPress={() => onChoose(option)} style={styles.row}>
            <option.Icon width={32} height={32} fill={bodyColor} />
            <LocalizedText textKey={option.title} style={[styles.label, { color: bodyColor }]} />
          </Pressable>
        ))}
      </View>
    </DialogWindow>
  );
}

const styles = StyleSheet.create({
  backdrop: { flex: 1, backgroundColor: blackTransparent(0.5) },
  sheet: { marginHorizontal: widthPercentageToDP(0, 160) },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: widthPercentageToDP(8),
    paddingHorizontal: widthPercentageToDP(16),
    paddingVertical: heightPercentageToDP(8),
    backgroundColor: whiteTransparent(0.05),
  },
  label: { flexShrink: 1, fontFamily: Fonts.main.regular, fontSize: 16, lineHeight: 24 },
});
