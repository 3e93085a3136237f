import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ActionButton } from 'src/components/buttons/ActionButton';
import { ErrorWithPressableURL } from 'src/components/dialogs/ErrorWithPressableURL';
import { StyledText } from 'src/components/text/StyledText';
import { COLOR } from 'src/config/colors';
import { useAnnouncement } from 'src/platform/accessibility';
import { isIos } from 'src/platform/os';
import { isTablet, widthPercentageToDP } from 'src/platform/screen/scaling';
import { useTranslate } from 'src/services/locale/useTranslate';
import { UI_TEXT_KEYS } from 'src/translations/keys/uiTextKeys';
import { getConcurrencyError, type ReportFailure } from './reportFailure';

interface PlayerAccessDeniedProps {
  bodyColor: string;
  error?: ReportFailure;
  onPress: () => void;
  isVod?: boolean;
}

/** Shown instead of the player when the account uses too many streams or devices. */
export function PlayerAccessDenied({ bodyColor, error, onPress, isVod = false }: PlayerAccessDeniedProps) {
  const translate = useTranslate();
  const { bottom } = useSafeAreaInsets();
  const refusal = getConcurrencyError(error, translate);
  const reason = isVod ? refusal?.messageExtra2 : refusal?.messageExtra3;
  const announcement = useAnnouncement(refusal ? [refusal.messageExtra1, reason].join('. ') : undefined);
  const color = { color: bodyColor };
  const errorCode = refusal && (
    <StyledText category="body1" style={[color, isTablet && [styles.corner, { bottom: 24 + (isIos() ? bottom : 0) }]]}>
      {`${translate('ERR_CODE')} ${refusal.message}`}
    </StyledText>
  );
  return (
    <View style={styles.cover}>
      <View {...announcement} style={styles.texts}>
        <StyledText category="title2" center style={color}>
          {refusal?.messageExtra1}
        </StyledText>
        <StyledText category="body1" center style={color}>
          {reason}
        </StyledText>
        <ErrorWithPressableURL textColor={bodyColor} urlTextColor={bodyColor} />
        {!isTablet && errorCode}
      </View>
      <ActionButton
        title={UI_TEXT_KEYS.CLOSE_BUTTON}
        onPress={onPress}
        borderOverwrite="transparent"
        buttonStyle={styles.button}
        buttonTextStyle={color}
      />
      {isTablet && errorCode}
    </View>
  );
}

const styles = StyleSheet.create({
  cover: {
    ...StyleSheet.absoluteFill,
    zIndex: 100,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: widthPercentageToDP(40, 240),
    backgroundColor: COLOR.background,
  },
  texts: { alignItems: 'center', gap: 16 },
  button: isTablet
    ? { width: widthPercentageToDP(120, 120), marginTop: 32 }
    : { width: widthPercentageToDP(328), position: 'absolute', bottom: 24 },
  corner: { position: 'absolute', left: 24 },
});
