import { StyleSheet, View } from 'react-native';
import { DialogView } from 'src/components/dialogs/DialogView';
import { ErrorWithPressableURL } from 'src/components/dialogs/ErrorWithPressableURL';
import { Fonts } from 'src/components/text/fonts';
import { LocalizedText } from 'src/components/text/LocalizedText';
import { StyledText } from 'src/components/text/StyledText';
import { hexColorToRGBA, lightGrey } from 'src/config/colors';
import type { PageStyling } from 'src/config/types';
import { useAnnouncement } from 'src/platform/accessibility';
import { isTablet, widthPercentageToDP } from 'src/platform/screen/scaling';
import { useIsShortWindow } from 'src/platform/screen/useIsShortWindow';
import { APPLICATION_ERRORS } from 'src/services/errors/applicationErrors';
import { PLAYER_ERROR_DYNAMIC_TITLE, type PlayerErrorRecord } from 'src/services/errors/playerErrors';
import { useTranslate } from 'src/services/locale/useTranslate';
import { LANGUAGE_KEYS } from 'src/translations/keys/languageKeys';

interface PlayerOverlayErrorProps {
  friendlyError: PlayerErrorRecord;
  onCloseModal?: () => void;
  onAction?: () => void;
  pageStyle?: PageStyling;
}

/** Shows an error over the picture: as a text between the controls, or as a dialog if the user can try again. */
export function PlayerOverlayError({ friendlyError, onCloseModal, onAction, pageStyle }: PlayerOverlayErrorProps) {
  const { errorCode, translationKey, title, manualRetry } = friendlyError;
  if (manualRetry) {
    const { messageExtra1, messageExtra2, messageErrorCode } = APPLICATION_ERRORS.AG99;
    return (
      <DialogView
        title={title ?? messageExtra1}
        description={translationKey ?? messageExtra2}
        errorCode={errorCode ?? messageErrorCode}
        cancelButtonTitle={LANGUAGE_KEYS.OK_BUTTON}
        cancelButtonBordered
        cancelButtonOnPress={onCloseModal}
        actionButtonTitle={LANGUAGE_KEYS.TRY_AGAIN_BUTTON}
        actionButtonOnPress={onAction}
        hasCompactButtons
        showTappableErrorURL
      />
    );
  }
  return <ErrorText friendlyError={friendlyError} pageStyle={pageStyle} />;
}

function ErrorText({ friendlyError, pageStyle }: Pick<PlayerOverlayErrorProps, 'friendlyError' | 'pageStyle'>) {
  const { errorCode, translationKey } = friendlyError;
  const isShort = useIsShortWindow();
  const announcement = useAnnouncement(useTranslate()(translationKey));
  const color = pageStyle?.bodyColor ? hexColorToRGBA(pageStyle.bodyColor, 0.7) : lightGrey();
  return (
    <View {...announcement} style={[styles.area, isShort && styles.lowArea]}>
      {errorCode && (
        <StyledText center style={[styles.text, styles.title, { color }]}>
          <LocalizedText textKey={PLAYER_ERROR_DYNAMIC_TITLE} replaceValues={{ error_code: errorCode }} />
        </StyledText>
      )}
      <StyledText center style={[styles.text, { color }]}>
        <LocalizedText textKey={translationKey} />
      </StyledText>
      <ErrorWithPressableURL
        textColor={color}
        urlTextColor={pageStyle?.bodyColor}
        textStyle={styles.text}
        urlTextStyle={styles.link}
      />
    </View>
  );
}

const fontSize = widthPercentageToDP(16);

const styles = StyleSheet.create({
  area: {
    position: 'absolute',
    top: isTablet ? '39%' : '45%',
    bottom: isTablet ? '39%' : '27%',
    left: 0,
    right: 0,
    alignItems: 'center',
    paddingHorizontal: isTablet ? '25%' : '5%',
    pointerEvents: 'box-none',
  },
  // On a phone in landscape, the text begins higher, because there is no room for it between the middle of the screen
  // and the title.
  lowArea: { top: '22%' },
  text: { marginBottom: 8, fontFamily: Fonts.main.regular, fontSize, lineHeight: widthPercentageToDP(24) },
  title: { fontFamily: Fonts.main.bold },
  link: { fontFamily: Fonts.main.bold, fontSize },
});
