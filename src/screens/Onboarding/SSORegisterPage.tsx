import { useCallback, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { useSelector } from 'react-redux';
import { withErrorBoundary } from 'src/components/errorBoundary/withErrorBoundary';
import { useBackHandler } from 'src/components/header/useBackHandler';
import { SettingsRowItem } from 'src/components/settings/SettingsRowItem';
import { Fonts } from 'src/components/text/fonts';
import { LocalizedText } from 'src/components/text/LocalizedText';
import { commonStyles } from 'src/components/theme/commonStyles';
import { widthPercentageToDP } from 'src/platform/screen/scaling';
import { getCCIntentFromScreen } from 'src/services/navigation/pageIntents';
import { SCREEN } from 'src/services/navigation/screens';
import { generateRegisterSSOUri } from 'src/services/signOn/signOnAddresses';
import { selectAppConfig, selectEnvConfig, selectPageStylingByIntent } from 'src/store/config/selectors';
import { BackArrow } from './signOn/BackArrow';
import { SignOnWebPage } from './signOn/SignOnWebPage';
import { useReplaceOnce } from './signOn/useReplaceOnce';
import type { StartUpScreenProps } from './startUpNavigation';

/**
 * A part of the address of the sign-on page. When the web view opens that page, the registration has ended. The client
 * then returns to the welcome screen, where the user can sign on.
 */
const SIGN_ON_ADDRESS = 'login-username';
const selectStyle = selectPageStylingByIntent(getCCIntentFromScreen(SCREEN.SSO_REGISTER).name);

export const SSORegisterPage = withErrorBoundary(function SSORegisterPage({ navigation }: StartUpScreenProps) {
  const [country, setCountry] = useState<string>();
  const environment = useSelector(selectEnvConfig);
  const { backgroundColor } = useSelector(selectStyle);
  const replace = useReplaceOnce(navigation);

  const leave = useCallback(() => {
    replace(SCREEN.WELCOME_SCREEN);
    return true;
  }, [replace]);
  useBackHandler(leave);

  return (
    <SafeAreaView style={[commonStyles.flex, { backgroundColor }]}>
      {country === undefined ? (
        <CountryChoice onChoose={setCountry} onBack={leave} />
      ) : (
        <SignOnWebPage
          url={generateRegisterSSOUri(country, environment)}
          backgroundColor={backgroundColor}
          onUrlChange={(url) => {
            if (url.includes(SIGN_ON_ADDRESS)) leave();
          }}
          onLeave={leave}
        />
      )}
    </SafeAreaView>
  );
});

function CountryChoice({ onChoose, onBack }: { onChoose: (country: string) => void; onBack: () => void }) {
  const { bodyColor } = useSelector(selectStyle);
  const { countries = [] } = useSelector(selectAppConfig);
  return (
    <ScrollView>
      <BackArrow onPress={onBack} />
      <LocalizedText role="heading" textKey="SCREEN_REGISTER_TITLE" style={[styles.title, { color: bodyColor }]} />
      <View style={styles.countries}>
        {countries.map(({ code, label }) => (
          <SettingsRowItem key={code} item={{ title: label }} bodyColor={bodyColor} onPress={() => onChoose(code)} />
        ))}
      </View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  title: { marginBottom: 24, fontFamily: Fonts.main.bold, fontSize: 24, textAlign: 'center' },
  countries: { width: widthPercentageToDP(328, 640), alignSelf: 'center' },
});
