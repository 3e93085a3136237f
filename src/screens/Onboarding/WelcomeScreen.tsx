import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { GradientForMob } from 'src/components/backgrounds/GradientForMob';
import { GradientForTablet } from 'src/components/backgrounds/GradientForTablet';
import { ActionButton } from 'src/components/buttons/ActionButton';
import { useDeeplink } from 'src/components/deeplinks/useDeeplink';
import { chooseSignOnScreen } from 'src/components/login/chooseSignOnScreen';
import { APPIUM_KEYS } from 'src/components/testIds/appiumKeys';
import { LocalizedText } from 'src/components/text/LocalizedText';
import { StyledText } from 'src/components/text/StyledText';
import { commonStyles } from 'src/components/theme/commonStyles';
import { CCQCcPageIntent } from 'src/config/libraryAliases';
import type { PageStyling } from 'src/config/types';
import { useTestProps } from 'src/platform/accessibility';
import { useStableCallback } from 'src/platform/react/useStableCallback';
import { isTablet, widthPercentageToDP } from 'src/platform/screen/scaling';
import { SCREEN } from 'src/services/navigation/screens';
import {
  selectFeatureControlConfig,
  selectPageConfigByIntent,
  selectPageStylingByIntent,
} from 'src/store/config/selectors';
import { selectDeeplinkHandled, selectIfLogoutRequestPending } from 'src/store/user/selectors';
import { useTracking } from 'src/tracking/context/useTracking';
import { SWRVE_PAGE_VIEW } from 'src/tracking/events/eventNames';
import { EventName, NewRelicKPIKeys, TimeTrackingService } from 'src/tracking/timing/TimeTrackingService';
import { BackgroundPicture, OperatorLogo } from './operatorPictures';
import type { StartUpNavigation, StartUpScreenProps } from './startUpNavigation';
import { welcomeStyles as styles } from './welcomeStyles';
import { WELCOME_TEXT_KEYS } from './welcomeTextKeys';

const testIds = APPIUM_KEYS.WELCOME;
const selectStyle = selectPageStylingByIntent(CCQCcPageIntent.WELCOME.name);
const selectPage = selectPageConfigByIntent(CCQCcPageIntent.WELCOME.name);

const enterAsGuest = (navigation: StartUpNavigation) =>
  navigation.replace(SCREEN.PERSONALIZE_SCREEN, { isGuest: true });

const logIn = async (navigation: StartUpNavigation) => navigation.replace(await chooseSignOnScreen());

export function WelcomeScreen({ navigation }: StartUpScreenProps) {
  const pageStyle = useSelector(selectStyle);
  const pageTitle = useSelector(selectPage)?.title;
  const hasGuestMode = !!useSelector(selectFeatureControlConfig).guest_mode;
  const handledLink = useSelector(selectDeeplinkHandled);
  const { getInitialDeeplink } = useDeeplink(true);
  const track = useTracking();
  const testProps = useTestProps();

  const reportView = useStableCallback(() => track(SWRVE_PAGE_VIEW, { page_name: pageTitle }));
  const isLoggingOut = useSelector(selectIfLogoutRequestPending);
  useEffect(() => {
    // After a logout, this screen opens before tracking has started again for the guest, and the event would be lost.
    if (!isLoggingOut) reportView();
  }, [isLoggingOut]);

  const onOpen = useStableCallback(async () => {
    const launchLink = await getInitialDeeplink();
    // If a link has opened the client, the user enters as a guest at once. The guest's bootstrap then opens the link.
    if (hasGuestMode && launchLink && launchLink !== handledLink) enterAsGuest(navigation);
  });
  useEffect(() => void onOpen(), []);

  const { bodyColor, backgroundColor, logo } = pageStyle;
  return (
    <View style={[commonStyles.flex, { backgroundColor }]}>
      <WelcomePicture pageStyle={pageStyle} />
      <View style={styles.textBlock}>
        <OperatorLogo
          url={logo}
          contentPosition={isTablet ? 'left' : 'center'}
          testID={testIds.APP_LOGO}
          style={styles.logo}
        />
        <StyledText
          role="heading"
          category="title1"
          center={!isTablet}
          {...testProps(testIds.HEADER)}
          style={[styles.title, { color: bodyColor }]}
        >
          <LocalizedText textKey={WELCOME_TEXT_KEYS.WELCOME_SCREEN_HEADER} />
        </StyledText>
        <StyledText
          category="body1"
          center={!isTablet}
          {...testProps(testIds.SUB_HEADER)}
          style={[styles.description, ownStyles.text, { color: bodyColor }]}
        >
          <LocalizedText textKey={WELCOME_TEXT_KEYS.WELCOME_SCREEN_SUBHEADER} />
        </StyledText>
        <View style={isTablet && styles.tabletButtons}>
          <ActionButton
            title={WELCOME_TEXT_KEYS.LOGIN_BUTTON}
            onPress={() => void logIn(navigation)}
            primaryButton
            buttonStyle={[isTablet && styles.tabletButton, ownStyles.withoutBorder]}
            buttonTextStyle={{ color: bodyColor }}
            testID={testIds.LOGIN_BUTTON}
          />
          <ActionButton
            title={WELCOME_TEXT_KEYS.BUTTON_REGISTER_ACCOUNT}
            onPress={() => navigation.replace(SCREEN.SSO_REGISTER)}
            buttonStyle={isTablet && styles.tabletButton}
            buttonTextStyle={{ color: bodyColor }}
            testID={testIds.LOGIN_BUTTON}
          />
          {hasGuestMode && (
            <ActionButton
              title={WELCOME_TEXT_KEYS.ENTER_AS_GUEST_BUTTON}
              onPress={() => enterAsGuest(navigation)}
              buttonStyle={isTablet && styles.tabletButton}
              buttonTextStyle={{ color: bodyColor }}
              testID={testIds.GUEST_BUTTON}
            />
          )}
        </View>
      </View>
    </View>
  );
}

/** The picture that fills the screen, with a gradient in the page's background colour above it. */
function WelcomePicture({ pageStyle: { backgroundImage, backgroundColor } }: { pageStyle: PageStyling }) {
  return (
    <View style={StyleSheet.absoluteFill}>
      <BackgroundPicture url={backgroundImage} onLoadEnd={stopStartUpTiming} />
      {isTablet ? (
        <GradientForTablet color={backgroundColor} />
      ) : (
        <View style={styles.gradient}>
          <GradientForMob color={backgroundColor} />
        </View>
      )}
    </View>
  );
}

function stopStartUpTiming() {
  TimeTrackingService.stopTrackTime(
    EventName.APP_STARTUP,
    { condition: 'COLDSTART - not logged in' },
    NewRelicKPIKeys.APP_STARTUP_COLDSTART_LOGGED_OUT,
  );
}

const ownStyles = StyleSheet.create({
  withoutBorder: { borderWidth: 0 },
  text: { maxWidth: widthPercentageToDP(328, 483) },
});
