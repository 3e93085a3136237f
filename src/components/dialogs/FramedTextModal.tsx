import { type ReactNode, useEffect, useRef } from 'react';
import { Pressable, ScrollView, StyleSheet, type Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { SvgIconButton } from 'src/components/buttons/SvgIconButton';
import { CloseIcon } from 'src/components/images/icons';
import { Fonts } from 'src/components/text/fonts';
import { LocalizedText } from 'src/components/text/LocalizedText';
import { StyledText } from 'src/components/text/StyledText';
import { blackTransparent, COLOR, whiteTransparent } from 'src/config/colors';
import { moveReaderFocus } from 'src/platform/accessibility';
import { isIos } from 'src/platform/os';
import { heightPercentageToDP, isTablet, widthPercentageToDP } from 'src/platform/screen/scaling';
import { useTranslate } from 'src/services/locale/useTranslate';
import { UI_TEXT_KEYS } from 'src/translations/keys/uiTextKeys';
import { DialogWindow } from './DialogWindow';
import { WhileConnected } from './WhileConnected';

interface FramedTextModalProps {
  /** A text key, or the text itself. */
  title: string;
  color?: string;
  /** Called by the close icon, and by a press outside the frame. */
  onClose: () => void;
  closeTestID?: string;
  /** Called by the hardware back button, if it must do something else than `onClose`. */
  onBack?: () => void;
  /**
   * Identifies the text. If this changes while the window is open, the window ignores presses for a moment, because
   * they were meant for the previous text.
   */
  subject?: string;
  /** The text to read. It scrolls if it is long. */
  children?: ReactNode;
  buttons: ReactNode;
}

/**
 * A dialog with a text to read and buttons to answer it. It fills the screen on phones and has a frame on tablets.
 * While there is no connection, a dialog says so instead.
 */
export const FramedTextModal = (props: FramedTextModalProps) => (
  <WhileConnected>
    <Frame {...props} />
  </WhileConnected>
);

function Frame({
  title,
  color,
  onClose,
  onBack = onClose,
  closeTestID,
  subject,
  children,
  buttons,
}: FramedTextModalProps) {
  const insets = useSafeAreaInsets();
  const translate = useTranslate();
  const heading = useRef<Text>(null);
  // The next text appears with the same buttons. If the focus of a screen reader stayed on the pressed button, a second
  // press would answer a text that the viewer hasn't heard.
  // biome-ignore lint/correctness/useExhaustiveDependencies: each subject has a text of its own.
  useEffect(() => moveReaderFocus(heading.current), [subject]);
  const place = isTablet
    ? { marginTop: styles.frame.marginBottom + (isIos() ? insets.top : 0) }
    : { paddingTop: insets.top, paddingBottom: insets.bottom };
  return (
    <DialogWindow aria-label={translate(title)} onRequestClose={onBack} subject={subject}>
      <Pressable
        accessible={false}
        tabIndex={-1}
        onPress={onClose}
        style={[StyleSheet.absoluteFill, styles.backdrop]}
      />
      <View aria-label={translate(title)} style={[styles.frame, place]}>
        <View style={styles.header}>
          <StyledText
            ref={heading}
            role="heading"
            aria-live="polite"
            category="title2"
            color="high_contrast"
            style={[styles.title, { color }]}
          >
            <LocalizedText textKey={title} />
          </StyledText>
          <SvgIconButton
            Svg={CloseIcon}
            fill={color}
            onPress={onClose}
            testID={closeTestID}
            label={UI_TEXT_KEYS.CLOSE_BUTTON}
          />
        </View>
        <View style={styles.separator} />
        <ScrollView key={subject} style={styles.scroll} contentContainerStyle={styles.content}>
          {children}
        </ScrollView>
        <View style={styles.separator} />
        <View style={styles.buttons}>{buttons}</View>
      </View>
    </DialogWindow>
  );
}

const styles = StyleSheet.create({
  backdrop: { backgroundColor: blackTransparent(0.5) },
  frame: {
    flex: 1,
    marginHorizontal: widthPercentageToDP(0, 196),
    marginBottom: heightPercentageToDP(0, 40),
    backgroundColor: COLOR.CYAN_BLUE,
  },
  header: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    justifyContent: 'space-between',
    gap: 12,
    padding: 16,
  },
  title: { flex: 1, fontFamily: Fonts.main.bold, lineHeight: 31.92 },
  separator: { height: 1, backgroundColor: whiteTransparent(0.05) },
  scroll: { flex: 1 },
  content: { padding: 16 },
  buttons: isTablet
    ? { flexDirection: 'row', justifyContent: 'flex-end', gap: 12, padding: 16 }
    : { alignItems: 'center', paddingBottom: 16 },
});

/** The layout of the buttons: as wide as the screen on phones, side by side on tablets. */
export const framedButton = StyleSheet.create({
  button: {
    width: widthPercentageToDP(328, 120),
    borderWidth: 0,
    ...(isTablet && { marginTop: 0, alignSelf: 'auto' }),
  },
  bordered: { borderWidth: 1.5 },
});
