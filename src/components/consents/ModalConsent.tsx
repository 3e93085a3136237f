import { useEffect, useState } from 'react';
import { Modal, Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useDispatch } from 'react-redux';
import { ActionButton } from 'src/components/buttons/ActionButton';
import { SvgIconButton } from 'src/components/buttons/SvgIconButton';
import { NoInternetConnectionDialog } from 'src/components/dialogs/NoInternetConnectionDialog';
import { useHasAppeared } from 'src/components/dialogs/useHasAppeared';
import { CloseIcon } from 'src/components/images/icons';
import { Fonts } from 'src/components/text/fonts';
import { LocalizedText } from 'src/components/text/LocalizedText';
import { StyledText } from 'src/components/text/StyledText';
import { COLOR, whiteTransparent } from 'src/config/colors';
import type { PageStyling } from 'src/config/types';
import { useReachability } from 'src/platform/reachability';
import { heightPercentageToDP, isTablet, widthPercentageToDP } from 'src/platform/screen/scaling';
import { useTranslate } from 'src/services/locale/useTranslate';
import { navigateToScreen } from 'src/services/navigation/navigation';
import { SCREEN } from 'src/services/navigation/screens';
import { setBlockFullscreen, setUnblockFullscreen } from 'src/store/player/actions';
import { LANGUAGE_KEYS } from 'src/translations/keys/languageKeys';
import { UI_TEXT_KEYS } from 'src/translations/keys/uiTextKeys';

interface ModalConsentProps {
  /** Text keys, or the consent's own texts. */
  title: string;
  description: string;
  actionButtonOnPress: () => void;
  cancelButtonOnPress: () => void;
  /** Closes without an answer; otherwise closing declines. */
  closeButtonOnPress?: () => void;
  pageStyle: PageStyling;
  /** A statement that is only read, and may end in a link. */
  isLocalConsent?: boolean;
  cancelButtonIsPrimary?: boolean;
  acceptButtonTestId?: string;
  declineButtonTestId?: string;
}

const texts = LANGUAGE_KEYS.CONSENTS;

/** Shows a consent and asks for an answer. It never closes itself: the caller stops drawing it. */
export function ModalConsent(props: ModalConsentProps) {
  const { title, description, closeButtonOnPress, isLocalConsent = false, cancelButtonIsPrimary = false } = props;
  const { bodyColor } = props.pageStyle;
  const dispatch = useDispatch();
  const insets = useSafeAreaInsets();
  const { isConnected } = useReachability();
  const [shouldReport, setShouldReport] = useState(true);
  const hasAppeared = useHasAppeared();

  useEffect(() => {
    dispatch(setBlockFullscreen());
  }, [dispatch]);
  const answer = (handler: () => void) => () => {
    if (!hasAppeared) return;
    dispatch(setUnblockFullscreen());
    handler();
  };
  const accept = answer(props.actionButtonOnPress);
  const decline = answer(props.cancelButtonOnPress);
  const close = closeButtonOnPress ? () => hasAppeared && closeButtonOnPress() : decline;

  if (isConnected === false) {
    return <NoInternetConnectionDialog shouldReport={shouldReport} setShouldReport={setShouldReport} />;
  }
  return (
    <Modal transparent statusBarTranslucent animationType="fade" onRequestClose={isLocalConsent ? accept : close}>
      <Pressable onPress={close} accessible={false} style={[StyleSheet.absoluteFill, styles.backdrop]} />
      <View
        role="dialog"
        pointerEvents={hasAppeared ? 'auto' : 'none'}
        style={[styles.card, !isTablet && { paddingTop: insets.top, paddingBottom: insets.bottom }]}
      >
        <View style={styles.header}>
          <StyledText role="heading" category="title2" style={[styles.title, { color: bodyColor }]}>
            <LocalizedText textKey={title} />
          </StyledText>
          <SvgIconButton Svg={CloseIcon} fill={bodyColor} onPress={close} />
        </View>
        <View style={styles.separator} />
        <ScrollView style={styles.scroll} contentContainerStyle={styles.content}>
          {isLocalConsent ? (
            <TextWithLink text={description} color={bodyColor} title={title} onOpen={accept} />
          ) : (
            <StyledText category="body1" style={{ color: bodyColor }}>
              <LocalizedText textKey={description} />
            </StyledText>
          )}
        </ScrollView>
        <View style={styles.separator} />
        <View style={styles.buttons}>
          <ActionButton
            title={isLocalConsent ? UI_TEXT_KEYS.OK_BUTTON : texts.SCREEN_CONSENTS_ACCEPT_BUTTON}
            onPress={accept}
            primaryButton={isLocalConsent || !cancelButtonIsPrimary}
            buttonStyle={[styles.button, !isLocalConsent && cancelButtonIsPrimary && styles.bordered]}
            testID={props.acceptButtonTestId}
          />
          {!isLocalConsent && (
            <ActionButton
              title={texts.SCREEN_CONSENTS_DECLINE_BUTTON}
              onPress={decline}
              primaryButton={cancelButtonIsPrimary}
              buttonStyle={[styles.button, !cancelButtonIsPrimary && styles.bordered]}
              testID={props.declineButtonTestId}
            />
          )}
        </View>
      </View>
    </Modal>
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
  const [plainText, linkEnd] = translate(text).split('http');
  const address = linkEnd && `http${linkEnd}`;
  const open = () => {
    onOpen();
    navigateToScreen(SCREEN.WEB, { uri: address, name: title });
  };
  return (
    <StyledText category="body1" style={{ color }}>
      {plainText}
      {address && (
        <StyledText role="link" onPress={open} style={styles.link}>
          {address}
        </StyledText>
      )}
    </StyledText>
  );
}

const styles = StyleSheet.create({
  backdrop: { backgroundColor: 'rgba(0, 0, 0, 0.5)' },
  card: {
    flex: 1,
    marginHorizontal: widthPercentageToDP(0, 196),
    marginVertical: heightPercentageToDP(0, 40),
    backgroundColor: COLOR.CYAN_BLUE,
  },
  header: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    justifyContent: 'space-between',
    gap: 12,
    padding: 16,
  },
  title: { flex: 1, fontFamily: Fonts.main.bold, fontSize: 24 },
  separator: { height: 1, backgroundColor: whiteTransparent(0.05) },
  scroll: { flex: 1 },
  content: { padding: 16 },
  link: { textDecorationLine: 'underline' },
  buttons: isTablet
    ? { flexDirection: 'row', justifyContent: 'flex-end', gap: 12, padding: 16 }
    : { alignItems: 'center', paddingBottom: 16 },
  button: {
    width: widthPercentageToDP(328, 120),
    borderWidth: 0,
    ...(isTablet && { marginTop: 0, alignSelf: 'auto' }),
  },
  bordered: { borderWidth: 1.5 },
});
