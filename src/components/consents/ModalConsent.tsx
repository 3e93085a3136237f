import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { useDispatch } from 'react-redux';
import { ActionButton } from 'src/components/buttons/ActionButton';
import { FramedTextModal, framedButton } from 'src/components/dialogs/FramedTextModal';
import { LocalizedText } from 'src/components/text/LocalizedText';
import { StyledText } from 'src/components/text/StyledText';
import type { PageStyling } from 'src/config/types';
import { useTranslate } from 'src/services/locale/useTranslate';
import { navigateToScreen } from 'src/services/navigation/navigation';
import { SCREEN } from 'src/services/navigation/screens';
import { setBlockFullscreen, setUnblockFullscreen } from 'src/store/player/actions';
import { LANGUAGE_KEYS } from 'src/translations/keys/languageKeys';
import { UI_TEXT_KEYS } from 'src/translations/keys/uiTextKeys';
import { findLink } from './findLink';

interface ModalConsentProps {
  /** Text keys, or the consent's own texts. */
  title: string;
  description: string;
  actionButtonOnPress: () => void;
  cancelButtonOnPress: () => void;
  /**
   * Called when the user closes the dialog without an answer. If this is missing, closing the dialog declines the
   * consent.
   */
  closeButtonOnPress?: () => void;
  pageStyle: PageStyling;
  /**
   * Whether the consent is a statement that the user can't decline. The dialog then has a single button, and the text
   * may end with a link.
   */
  isLocalConsent?: boolean;
  cancelButtonIsPrimary?: boolean;
  /**
   * Identifies the consent. When it changes, the dialog ignores presses for a moment, because they were meant for the
   * previous consent.
   */
  consentId?: string;
  acceptButtonTestId?: string;
  declineButtonTestId?: string;
}

const texts = LANGUAGE_KEYS.CONSENTS;

/** Shows a consent and asks for an answer. It never closes itself: the caller must stop rendering it. */
export function ModalConsent(props: ModalConsentProps) {
  const { title, description, closeButtonOnPress, isLocalConsent = false, cancelButtonIsPrimary = false } = props;
  const { bodyColor } = props.pageStyle;
  const dispatch = useDispatch();

  useEffect(() => {
    dispatch(setBlockFullscreen());
    // Allows full screen again if the dialog disappears without a press on one of its buttons.
    return () => void dispatch(setUnblockFullscreen());
  }, [dispatch]);
  const answer = (handler: () => void) => () => {
    dispatch(setUnblockFullscreen());
    handler();
  };
  const accept = answer(props.actionButtonOnPress);
  const decline = answer(props.cancelButtonOnPress);
  const close = closeButtonOnPress ?? decline;

  const buttons = isLocalConsent ? (
    <ActionButton
      title={UI_TEXT_KEYS.OK_BUTTON}
      onPress={accept}
      primaryButton
      buttonStyle={framedButton.button}
      testID={props.acceptButtonTestId}
    />
  ) : (
    <>
      <ActionButton
        title={texts.SCREEN_CONSENTS_ACCEPT_BUTTON}
        onPress={accept}
        primaryButton={!cancelButtonIsPrimary}
        buttonStyle={[framedButton.button, cancelButtonIsPrimary && framedButton.bordered]}
        testID={props.acceptButtonTestId}
      />
      <ActionButton
        title={texts.SCREEN_CONSENTS_DECLINE_BUTTON}
        onPress={decline}
        primaryButton={cancelButtonIsPrimary}
        buttonStyle={[framedButton.button, !cancelButtonIsPrimary && framedButton.bordered]}
        testID={props.declineButtonTestId}
      />
    </>
  );

  return (
    <FramedTextModal
      title={title}
      color={bodyColor}
      onClose={close}
      onBack={isLocalConsent ? accept : close}
      subject={props.consentId}
      buttons={buttons}
    >
      {isLocalConsent ? (
        <TextWithLink text={description} color={bodyColor} title={title} onOpen={accept} />
      ) : (
        <StyledText category="body1" style={{ color: bodyColor }}>
          <LocalizedText textKey={description} />
        </StyledText>
      )}
    </FramedTextModal>
  );
}

interface TextWithLinkProps {
  text: string;
  color?: string;
  title: string;
  onOpen: () => void;
}

function TextWithLink({ text, color, title, onOpen }: TextWithLinkProps) {
  const translate = useTranslate();
  const { plainText, link, url } = findLink(translate(text));
  const open = () => {
    onOpen();
    navigateToScreen(SCREEN.WEB, { uri: url, name: title });
  };
  return (
    <StyledText category="body1" style={{ color }}>
      {plainText}
      {link && (
        <StyledText role="link" onPress={open} style={styles.link}>
          {link}
        </StyledText>
      )}
    </StyledText>
  );
}

const styles = StyleSheet.create({
  link: { textDecorationLine: 'underline' },
});
