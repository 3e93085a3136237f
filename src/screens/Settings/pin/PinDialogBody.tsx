import { KeyboardAvoidingView, Pressable, StyleSheet, TextInput, type TextInputProps } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useSelector } from 'react-redux';
import { SvgIconButton } from 'src/components/buttons/SvgIconButton';
import { CloseIcon } from 'src/components/images/icons';
import { commonStyles } from 'src/components/theme/commonStyles';
import { PAGE_MARGIN } from 'src/components/theme/pageMargin';
import type { PageStyling } from 'src/config/types';
import { isIos } from 'src/platform/os';
import { isTablet } from 'src/platform/screen/scaling';
import { useTranslate } from 'src/services/locale/useTranslate';
import { selectIsPinBlocked } from 'src/store/user/selectors';
import { UI_TEXT_KEYS } from 'src/translations/keys/uiTextKeys';
import { PinHeading } from './PinHeading';
import { PinMask } from './PinMask';
import { PinTimer } from './PinTimer';
import { MAX_NUMBER_OF_CHARACTERS, PIN_ENTRY_SCREEN_TITLE } from './pinTexts';
import { useNetworkReconnect } from './useNetworkReconnect';
import { usePinEntry } from './usePinEntry';
import { usePinKeyboard } from './usePinKeyboard';

/**
 * Since iPadOS 26, the number pad is a small window beside the field, and it doesn't appear at all if the user has
 * installed another keyboard. So iPads show the usual keyboard with its digits. It has a return key, which must not close
 * the keyboard, because that closes the dialog. And it must not suggest the digits as a word, where others could read them.
 */
const KEYBOARD: TextInputProps =
  isIos() && isTablet
    ? { keyboardType: 'numbers-and-punctuation', blurOnSubmit: false, autoCorrect: false }
    : { keyboardType: 'number-pad' };

interface PinDialogBodyProps {
  pageStyle: PageStyling;
  /** True while the window of the dialog is so new that it can't open the keyboard yet. */
  waitsForWindow?: boolean;
  onSubmit: () => void;
  onClose: () => void;
}

export function PinDialogBody({ pageStyle, waitsForWindow = false, onSubmit, onClose }: PinDialogBodyProps) {
  const translate = useTranslate();
  const { top } = useSafeAreaInsets();
  const isBlocked = useSelector(selectIsPinBlocked);
  const { digits, failures, enter } = usePinEntry({ onSubmit, onClose });
  const { input, openKeyboard } = usePinKeyboard({ isBlocked, waitsForWindow, onClose });
  useNetworkReconnect(onClose);

  return (
    <KeyboardAvoidingView behavior={isIos() ? 'padding' : 'height'} style={commonStyles.flex}>
      <Pressable accessible={false} tabIndex={-1} onPress={openKeyboard} style={styles.content}>
        <PinHeading key={failures.length} failure={failures.at(-1)} isBlocked={isBlocked} />
        {isBlocked ? (
          <PinTimer />
        ) : (
          <>
            <TextInput
              ref={input}
              value={digits}
              onChangeText={enter}
              maxLength={MAX_NUMBER_OF_CHARACTERS}
              {...KEYBOARD}
              returnKeyType={isIos() ? 'default' : 'none'}
              autoComplete="off"
              caretHidden
              aria-label={translate(PIN_ENTRY_SCREEN_TITLE)}
              style={styles.input}
            />
            <PinMask text={digits} />
          </>
        )}
      </Pressable>
      <SvgIconButton
        Svg={CloseIcon}
        fill={pageStyle.bodyColor}
        label={UI_TEXT_KEYS.CLOSE_BUTTON}
        onPress={onClose}
        style={[styles.close, { marginTop: top }]}
      />
    </KeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({
  content: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 16, paddingHorizontal: PAGE_MARGIN },
  // This field only receives the digits, and the mask shows them. It has a size because Android gives no focus to a
  // view without one, and is not quite transparent because screen readers don't find a view that is.
  input: { width: 1, height: 1, padding: 0, opacity: 0.02 },
  close: { position: 'absolute', top: 12, right: PAGE_MARGIN },
});
