import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { useDispatch, useSelector } from 'react-redux';
import { DialogView } from 'src/components/dialogs/DialogView';
import { withErrorBoundary } from 'src/components/errorBoundary/withErrorBoundary';
import { LoadingCircle } from 'src/components/loading/LoadingCircle';
import { APPIUM_KEYS } from 'src/components/testIds/appiumKeys';
import { LocalizedText } from 'src/components/text/LocalizedText';
import { StyledText } from 'src/components/text/StyledText';
import { usePageStyleFromTitle } from 'src/components/theme/pageStyle';
import { useStableCallback } from 'src/platform/react/useStableCallback';
import { heightPercentageToDP } from 'src/platform/screen/scaling';
import type { SsoData } from 'src/services/data-manager/session';
import type { ApplicationErrorRecord } from 'src/services/errors/applicationErrors';
import { useTranslate } from 'src/services/locale/useTranslate';
import { SCREEN } from 'src/services/navigation/screens';
import { tryLoginWithAppleTVProvider } from 'src/services/tvProvider/appleTVProvider';
import { alertIfProviderUnavailable, type ProviderFailure } from 'src/services/tvProvider/providerFailure';
import { loadApiConfig } from 'src/store/config/actions';
import { selectLayoutConfig } from 'src/store/config/selectors';
import { loginWithSSO, setSsoAuthData } from 'src/store/user/actions';
import { selectSSOAuthData, selectUserData } from 'src/store/user/selectors';
import { getNewRelicError, type RequestFailure } from 'src/tracking/monitoring/getNewRelicError';
import { SHARED_TEXT_KEYS } from 'src/translations/keys/sharedTextKeys';
import { BackgroundPicture, OperatorLogo, startUpLogoSize } from './operatorPictures';
import { readProviderMetadata, screenAfterFailure } from './signOn/providerSignOn';
import type { StartUpScreenProps } from './startUpNavigation';

interface TVProviderSSOLoginScreenProps extends StartUpScreenProps {
  route: { params?: { fromSplash?: boolean } };
}

const { TAVORIN_LOGIN_BUTTON, ERR_PROVISIONING_FAIL_BUTTON_RETRY } =
  SHARED_TEXT_KEYS.ALERT_TV_PROVIDER_SSO_LOGIN_FAILED;

/** Signs on with the TV-provider account of the iOS device. */
export const TVProviderSSOLoginScreen = withErrorBoundary(function TVProviderSSOLoginScreen({
  navigation,
  route,
}: TVProviderSSOLoginScreenProps) {
  const isFromSplash = !!route.params?.fromSplash;
  const errorRecord = useProviderSignOn(navigation, isFromSplash);
  return (
    <>
      {!isFromSplash && <SignOnProgress />}
      {errorRecord && (
        <DialogView
          title={errorRecord.messageExtra1}
          description={errorRecord.description}
          errorToReport={errorRecord}
          showTappableErrorURL
          actionButtonTitle={TAVORIN_LOGIN_BUTTON}
          actionButtonOnPress={() => navigation.replace(SCREEN.SSO_LOGIN)}
          cancelButtonTitle={ERR_PROVISIONING_FAIL_BUTTON_RETRY}
          cancelButtonOnPress={() => navigation.replace(SCREEN.TV_PROVIDER_SSO_LOGIN)}
          cancelButtonBordered
        />
      )}
    </>
  );
});

/** Signs on with the TV provider when the screen opens. Returns the error if the back end refuses the user. */
function useProviderSignOn(navigation: StartUpScreenProps['navigation'], isFromSplash: boolean) {
  const dispatch = useDispatch();
  const translate = useTranslate();
  const ssoData = useSelector(selectSSOAuthData);
  const hasSession = useSelector(selectUserData) !== null;
  const [errorRecord, setErrorRecord] = useState<ApplicationErrorRecord>();
  const isOpen = useRef(false);
  const usedCode = useRef<string>(undefined);

  const logIn = useStableCallback(({ code = '' }: Partial<SsoData>) => {
    // Logs in only once with each code, because a second login would fail and end the session that the first has
    // opened. If the provider sends no code, the client also logs in only once.
    if (code === usedCode.current) return;
    usedCode.current = code;
    const onSuccess = () => {
      dispatch(loadApiConfig(false));
      navigation.replace(SCREEN.PERSONALIZE_SCREEN, {
        shouldRedirect: true,
        loadingTextKey: SHARED_TEXT_KEYS.SCREEN_LOADING_SCREEN_SSO_LOGIN,
      });
    };
    const onFailure = (error: unknown) => setErrorRecord(getNewRelicError(error as RequestFailure, translate));
    dispatch(loginWithSSO({ onSuccess, onFailure }));
  });

  const signOn = useStableCallback(async () => {
    try {
      const metadata = readProviderMetadata(await tryLoginWithAppleTVProvider(true, !isFromSplash));
      if (!isOpen.current) return;
      dispatch(setSsoAuthData(metadata));
      logIn(metadata);
    } catch (error) {
      if (!isOpen.current) return;
      const failure = error as ProviderFailure;
      alertIfProviderUnavailable(failure);
      navigation.replace(screenAfterFailure(failure, isFromSplash));
    }
  });

  useEffect(() => {
    isOpen.current = true;
    void signOn();
    return () => {
      isOpen.current = false;
    };
  }, []);

  // If there is a response from the provider but no session, an earlier login wasn't finished. This continues it.
  useEffect(() => {
    if (ssoData && !hasSession) logIn(ssoData);
  }, [ssoData, hasSession]);

  return errorRecord;
}

function SignOnProgress() {
  const { logo, login_background } = useSelector(selectLayoutConfig);
  const { backgroundColor } = usePageStyleFromTitle();
  const testIds = APPIUM_KEYS.LOADING;
  return (
    <SafeAreaView style={[styles.progress, { backgroundColor }]}>
      <BackgroundPicture url={login_background} />
      <OperatorLogo url={logo} testID={testIds.LOGO} style={startUpLogoSize} />
      <View style={styles.wait}>
        <LoadingCircle testID={testIds.SPINNER} />
        <StyledText category="body1" color="high_contrast" center>
          <LocalizedText textKey={SHARED_TEXT_KEYS.SCREEN_LOADING_SCREEN_SSO_LOGIN} />
        </StyledText>
      </View>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  progress: { flex: 1, alignItems: 'center', justifyContent: 'space-between', paddingBottom: heightPercentageToDP(40) },
  wait: { alignItems: 'center', gap: 16 },
});
