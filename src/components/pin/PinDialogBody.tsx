import { KeyboardAvoidingView, Pressable, StyleSheet, TextInput } from 'react-native';
import { useSelector } from 'react-redux';
import { SvgIconButton } from 'src/components/buttons/SvgIconButton';
import { CloseIcon } from 'src/components/images/icons';
import { Fonts } from 'src/components/text/fonts';
import { LocalizedText } from 'src/components/text/LocalizedText';
import { commonStyles } from 'src/components/theme/commonStyles';
import { PAGE_MARGIN } from 'src/components/theme/pageMargin';
import { topOffsetAndroid15 } from 'src/components/theme/topOffset';
import { whiteTransparent } from 'src/config/colors';
import type { PageStyling } from 'src/config/types';
import { isIos } from 'src/platform/os';
import { heightPercentageToDP, widthPercentageToDP } from 'src/platform/screen/scaling';
import { useTranslate } from 'src/services/locale/useTranslate';
import { selectIsPinBlocked } from 'src/store/user/selectors';
import { UI_TEXT_KEYS } from 'src/translations/keys/uiTextKeys';
import { PinMask } from './PinMask';
import { PinTimer } from './PinTimer';
import { MAX_NUMBER_OF_CHARACTERS, pinTexts } from './pinTexts';
import { useNetworkReconnect } from './useNetworkReconnect';
import { usePinEntry } from './usePinEntry';
import { usePinKeyboard } from './usePinKeyboard';

interface PinDialogBodyProps {
  pageStyle: PageStyling;
  onSubmit: () => void;
  onClose: () => void;
}

export function PinDialogBody({ pageStyle, onSubmit, onClose }: PinDialogBodyProps) {
  const translate = useTranslate();
  const isBlocked = useSelector(selectIsPinBlocked);
  const { digits, wasWrong, enter } = usePinEntry({ onSubmit, onClose });
  const { input, openKeyboard } = usePinKeyboard(isBlocked, onClose);
  useNetworkReconnect(onClose);
  const { title, body } = pinTexts(wasWrong, isBlocked);

  return (
    <KeyboardAvoidingView behavior={isIos() ? 'padding' : 'height'} style={commonStyles.flex}>
      <Pressable accessible={false} tabIndex={-1} onPress={openKeyboard} style={styles.content}>
        <LocalizedText role="heading" textKey={title} style={styles.title} />
        {body && <LocalizedText textKey={body} style={styles.body} />}
        {isBlocked ? (
          <PinTimer />
        ) : (
          <>
            <TextInput
              ref={input}
              value={digits}
              onChangeText={enter}
              maxLength={MAX_NUMBER_OF_CHARACTERS}
              keyboardType="number-pad"
              returnKeyType={isIos() ? 'default' : 'none'}
              autoComplete="off"
              caretHidden
              aria-label={translate(title)}
              style={styles.input}
            />
            <PinMask text={digits} />
          </>
        )}
      </Pressable>
      <SvgIconButton
        Svg={CloseIcon}
        fill={pageStyle.bodyColor}
        label={translate(UI_TEXT_KEYS.CLOSE_BUTTON)}
        onPress={onClose}
        style={styles.close}
      />
    </KeyboardAvoidingView>
  );
}

/** Scaled by the height, as far as the text then fits the width. */
const fontSize = (size: number) => Math.min(heightPercentageToDP(size), widthPercentageToDP(size));

const styles = StyleSheet.create({
  content: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 16, paddingHorizontal: PAGE_MARGIN },
  title: {
    fontFamily: Fonts.main.extrabold,
    fontSize: fontSize(32),
    color: whiteTransparent(1),
    textAlign: 'center',
  },
  body: {
    maxWidth: widthPercentageToDP(328, 520),
    marginBottom: 16,
    fontFamily: Fonts.main.regular,
    fontSize: fontSize(14),
    color: whiteTransparent(0.7),
    textAlign: 'center',
  },
  // It only takes the digits; the mask shows them.
  input: { height: 0, padding: 0, opacity: 0 },
  close: { position: 'absolute', top: topOffsetAndroid15 + 12, right: PAGE_MARGIN },
});
