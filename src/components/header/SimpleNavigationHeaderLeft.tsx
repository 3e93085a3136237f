import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { SvgIconButton } from 'src/components/buttons/SvgIconButton';
import { BackIcon } from 'src/components/images/icons';
import { APPIUM_KEYS } from 'src/components/testIds/appiumKeys';
import { Fonts } from 'src/components/text/fonts';
import { commonStyles } from 'src/components/theme/commonStyles';
import { usePageStyleFromTitle } from 'src/components/theme/pageStyle';
import { useAnnouncement } from 'src/platform/accessibility';
import { FittedText } from 'src/platform/fittedText';
import { translateTitle } from 'src/services/locale/translationSetup';
import { useTranslate } from 'src/services/locale/useTranslate';
import { leaveScreen } from 'src/services/navigation/leaveScreen';
import { LANGUAGE_KEYS } from 'src/translations/keys/languageKeys';
import type { HeaderNavigation, HeaderRoute } from './types';

interface SimpleNavigationHeaderLeftProps {
  route: HeaderRoute;
  navigation: Pick<HeaderNavigation, 'isFocused' | 'canGoBack' | 'goBack'>;
  onCustomPress?: () => void;
  titleTestID?: string;
}

export function SimpleNavigationHeaderLeft({
  route,
  navigation,
  onCustomPress,
  titleTestID,
}: SimpleNavigationHeaderLeftProps) {
  const { bodyColor } = usePageStyleFromTitle();
  useTranslate();
  const titleKey: string | undefined = route.params?.name || route.params?.title;
  // Phones don't say that a page has opened.
  useAnnouncement(titleKey && translateTitle(titleKey));
  const goBack = onCustomPress ?? (() => leaveScreen(navigation));
  return (
    <View style={[commonStyles.flexRow, commonStyles.headerDefaultPaddingLeft, styles.container]}>
      <SvgIconButton
        Svg={BackIcon}
        stroke={bodyColor}
        style={styles.backButton}
        testID={APPIUM_KEYS.COMMON.BACK_BUTTON}
        label={LANGUAGE_KEYS.BACK_BUTTON}
        onPress={goBack}
      />
      {titleKey && (
        // A press on the title also goes back, because the arrow beside it is small. Screen readers and keyboards only
        // need the arrow.
        <TouchableOpacity accessible={false} focusable={false} onPress={goBack} style={styles.titleButton}>
          <FittedText
            role="heading"
            minimumFontScale={0.65}
            testID={titleTestID ?? `${APPIUM_KEYS.HEADER.TITLE}${titleKey}`}
            style={[styles.title, { color: bodyColor }]}
          >
            {translateTitle(titleKey)}
          </FittedText>
        </TouchableOpacity>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  container: { flexShrink: 1, gap: 8, paddingRight: 8 },
  backButton: { width: 24 },
  titleButton: { flexShrink: 1 },
  title: { fontFamily: Fonts.main.bold, fontSize: 20 },
});
