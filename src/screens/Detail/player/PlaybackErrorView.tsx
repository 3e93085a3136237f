import { StyleSheet, View } from 'react-native';
import { SvgIconButton } from 'src/components/buttons/SvgIconButton';
import { CloseIcon } from 'src/components/images/icons';
import { APPIUM_KEYS } from 'src/components/testIds/appiumKeys';
import { Fonts } from 'src/components/text/fonts';
import { LocalizedText } from 'src/components/text/LocalizedText';
import { StyledText } from 'src/components/text/StyledText';
import { COLOR, lightGrey } from 'src/config/colors';
import { useAnnouncement } from 'src/platform/accessibility';
import { useTranslate } from 'src/services/locale/useTranslate';
import { LANGUAGE_KEYS } from 'src/translations/keys/languageKeys';
import { UI_TEXT_KEYS } from 'src/translations/keys/uiTextKeys';

const FAILED = 'ERR_PLAYER_GENERIC_MESSAGE';

interface PlaybackErrorViewProps {
  /** The text key of the reason why there is no picture. */
  reason?: string;
  /** The video component's own message about the failure. */
  message?: string;
  /** Without this function, there is no close button. */
  onClose?: () => void;
}

/** Covers an embedded player that has no picture to show. */
export function PlaybackErrorView({ reason = FAILED, message, onClose }: PlaybackErrorViewProps) {
  const announcement = useAnnouncement(useTranslate()(reason));
  return (
    <View {...announcement} style={styles.view}>
      <StyledText style={[styles.text, reason !== FAILED && styles.reason]}>
        <LocalizedText textKey={reason} />
      </StyledText>
      {message && (
        <StyledText category="body2" style={styles.code}>
          <LocalizedText textKey={LANGUAGE_KEYS.ERR_CODE} appendText={` ${message}`} />
        </StyledText>
      )}
      {onClose && (
        <SvgIconButton
          Svg={CloseIcon}
          fill={lightGrey()}
          testID={APPIUM_KEYS.DETAIL.CLOSE_BUTTON}
          label={UI_TEXT_KEYS.CLOSE_BUTTON}
          onPress={onClose}
          style={styles.close}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  view: {
    position: 'absolute',
    inset: 0,
    zIndex: 10,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    paddingHorizontal: 24,
    backgroundColor: COLOR.BLACK,
  },
  text: { color: lightGrey(), fontFamily: Fonts.main.extrabold, fontSize: 24, textAlign: 'center' },
  // The full-screen player shows the same reasons in this style.
  reason: { fontFamily: Fonts.main.regular, fontSize: 16, lineHeight: 24 },
  code: { color: lightGrey(), textAlign: 'center' },
  close: { position: 'absolute', top: 11, right: 11 },
});
