import { useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, TextInput, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useDispatch, useSelector } from 'react-redux';
import { SvgIconButton } from 'src/components/buttons/SvgIconButton';
import { DialogWindow } from 'src/components/dialogs/DialogWindow';
import { WhileConnected } from 'src/components/dialogs/WhileConnected';
import { CloseIcon } from 'src/components/images/icons';
import { AnnouncedText } from 'src/components/text/AnnouncedText';
import { Fonts } from 'src/components/text/fonts';
import { LocalizedText } from 'src/components/text/LocalizedText';
import { StyledText } from 'src/components/text/StyledText';
import { hexColorToRGBA, lightGrey, whiteTransparent } from 'src/config/colors';
import type { PageStyling } from 'src/config/types';
import { useStableCallback } from 'src/platform/react/useStableCallback';
import { isTablet, widthPercentageToDP } from 'src/platform/screen/scaling';
import { validateDevMode } from 'src/store/config/actions';
import { selectDevModeError, selectIfDevModeActive } from 'src/store/config/selectors';
import { UI_TEXT_KEYS } from 'src/translations/keys/uiTextKeys';

interface ModalPasswordDevPageProps {
  pageStyle: PageStyling;
  closeButtonOnPress: () => void;
  onActivatedDevMode: () => void;
}

// Typed as `string` to skip the check of text keys: texts for developers are always in English, so they have no
// translations.
const TITLE: string = 'Insert Passcode';
const BODY: string = 'Pleasse enter your passcode here';

/** Asks for the developer passcode, which is part of the configuration. */
export function ModalPasswordDevPage({ pageStyle, closeButtonOnPress, onActivatedDevMode }: ModalPasswordDevPageProps) {
  const { backgroundColor, bodyColor } = pageStyle;
  const dispatch = useDispatch();
  const isActive = useSelector(selectIfDevModeActive);
  const error = useSelector(selectDevModeError);
  const [passcode, setPasscode] = useState('');
  const { top } = useSafeAreaInsets();
  const field = useRef<TextInput>(null);

  const notifyActivated = useStableCallback(onActivatedDevMode);
  useEffect(() => {
    if (isActive) notifyActivated();
  }, [isActive]);

  return (
    <WhileConnected>
      <DialogWindow
        visible={!isActive}
        transparent={false}
        onRequestClose={closeButtonOnPress}
        onShow={() => field.current?.focus()}
      >
        <View style={[styles.page, { backgroundColor }]}>
          <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
            <StyledText role="heading" style={[styles.title, { color: bodyColor }]}>
              <LocalizedText textKey={TITLE} />
            </StyledText>
            <StyledText category="body1" style={[styles.body, { color: hexColorToRGBA(bodyColor, 0.7) }]}>
              <LocalizedText textKey={BODY} />
            </StyledText>
            <TextInput
              ref={field}
              secureTextEntry
              autoFocus
              autoCapitalize="none"
              autoCorrect={false}
              aria-label={TITLE}
              value={passcode}
              onChangeText={setPasscode}
              onSubmitEditing={() => dispatch(validateDevMode(passcode))}
              blurOnSubmit={false}
              style={styles.field}
            />
            <AnnouncedText textKey={error ?? ''} style={styles.error} />
          </ScrollView>
          <SvgIconButton
            Svg={CloseIcon}
            fill={bodyColor}
            label={UI_TEXT_KEYS.CLOSE_BUTTON}
            onPress={closeButtonOnPress}
            style={[styles.close, { marginTop: top }]}
          />
        </View>
      </DialogWindow>
    </WhileConnected>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { alignItems: 'center', paddingTop: isTablet ? 71 : 101, paddingHorizontal: widthPercentageToDP(16, 240) },
  title: { fontFamily: Fonts.main.extrabold, fontSize: 24, lineHeight: 31.92 },
  body: { marginTop: 16, textAlign: 'center' },
  field: {
    alignSelf: 'stretch',
    marginTop: 16,
    paddingHorizontal: 8,
    paddingVertical: 4,
    minHeight: 40,
    borderRadius: 4,
    backgroundColor: whiteTransparent(0.1),
    color: lightGrey(1),
    fontFamily: Fonts.main.regular,
    fontSize: 16,
  },
  error: { color: 'red', opacity: 0.7, fontFamily: Fonts.main.extrabold, fontSize: 14, lineHeight: 31.92 },
  close: { position: 'absolute', top: 12, right: 16, width: 24, height: 24 },
});
