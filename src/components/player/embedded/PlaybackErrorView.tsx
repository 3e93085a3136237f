import { StyleSheet, View } from 'react-native';
import { SvgIconButton } from 'src/components/buttons/SvgIconButton';
import { CloseIcon } from 'src/components/images/icons';
import { APPIUM_KEYS } from 'src/components/testIds/appiumKeys';
import { Fonts } from 'src/components/text/fonts';
import { LocalizedText } from 'src/components/text/LocalizedText';
import { StyledText } from 'src/components/text/StyledText';
import { COLOR, lightGrey } from 'src/config/colors';
import { useAnnouncement } from 'src/platform/assistance';
import type { VideoFailure } from 'src/platform/video';
import { useTranslate } from 'src/services/locale/useTranslate';
import { LANGUAGE_KEYS } from 'src/translations/keys/languageKeys';
import { UI_TEXT_KEYS } from 'src/translations/keys/uiTextKeys';

const MESSAGE = 'ERR_PLAYER_GENERIC_MESSAGE';

interface PlaybackErrorViewProps {
  error: VideoFailure;
  onClose: () => void;
}

/** Covers an embedded player whose video has failed. */
export function PlaybackErrorView({ error, onClose }: PlaybackErrorViewProps) {
  const announcement = useAnnouncement(useTranslate()(MESSAGE));
  const message = error.error.localizedDescription;
  return (
    <View {...announcement} style={styles.view}>
      <StyledText style={styles.text}>
        <LocalizedText textKey={MESSAGE} />
      </StyledText>
      {message && (
        <StyledText category="body2" style={styles.code}>
          <LocalizedText textKey={LANGUAGE_KEYS.ERR_CODE} appendText={` ${message}`} />
        </StyledText>
      )}
      <SvgIconButton
        Svg={CloseIcon}
        fill={lightGrey()}
        testID={APPIUM_KEYS.DETAIL.CLOSE_BUTTON}
        label={UI_TEXT_KEYS.CLOSE_BUTTON}
        onPress={onClose}
        style={styles.close}
      />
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
  code: { color: lightGrey(), textAlign: 'center' },
  close: { position: 'absolute', top: 11, right: 11 },
});
