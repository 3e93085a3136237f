import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { useSelector } from 'react-redux';
import { withErrorBoundary } from 'src/components/errorBoundary/withErrorBoundary';
import { LoadingCircle } from 'src/components/loading/LoadingCircle';
import { APPIUM_KEYS } from 'src/components/testIds/appiumKeys';
import { Fonts } from 'src/components/text/fonts';
import { LocalizedText } from 'src/components/text/LocalizedText';
import { commonStyles } from 'src/components/theme/commonStyles';
import { useTestProps } from 'src/platform/accessibility';
import { Image } from 'src/platform/image';
import { heightPercentageToDP, widthPercentageToDP } from 'src/platform/screen/scaling';
import type { PersonalizeScreenParams } from 'src/services/navigation/routeParams';
import { selectDefaultPageStyle } from 'src/store/config/selectors';
import { RequestStatus } from 'src/store/core/types';
import { selectChangeConsentsStatus, selectUserGetConsents, selectUserProfile } from 'src/store/user/selectors';
import { SHARED_TEXT_KEYS } from 'src/translations/keys/sharedTextKeys';
import { BootstrapDialog } from './bootstrap/BootstrapDialog';
import { useBootstrap } from './bootstrap/useBootstrap';
import { useWidevineLevel } from './bootstrap/useWidevineLevel';
import { ConsentsScreen } from './ConsentsScreen';
import { BackgroundPicture, OperatorLogo, startUpLogoSize } from './operatorPictures';

interface PersonalizeScreenProps {
  route: { params?: PersonalizeScreenParams };
}

const testIds = APPIUM_KEYS.LOADING;

/** The screen that every start passes before the tabs or the profile selection open. */
export const PersonalizeScreen = withErrorBoundary(function PersonalizeScreen({ route }: PersonalizeScreenProps) {
  const {
    isGuest = false,
    shouldIgnoreConsents = false,
    loadingTextKey = SHARED_TEXT_KEYS.FTI_WELCOME_SCREEN_LOADING,
  } = route.params ?? {};
  const { state, send } = useBootstrap({ isGuest, shouldIgnoreConsents });
  const { backgroundColor } = useSelector(selectDefaultPageStyle);
  useWidevineLevel();

  const isAtConsents = state.step === 'profiles' && !state.areConsentsAnswered;
  const hasQuestions = !!useSelector(selectUserGetConsents)?.some(({ requestAnswer }) => requestAnswer);
  const areAnswersSent = useSelector(selectChangeConsentsStatus).status !== RequestStatus.IDLE;
  const isAsking = isAtConsents && hasQuestions && !areAnswersSent;
  return (
    <View style={[commonStyles.flex, { backgroundColor }]}>
      {/* The loading view only disappears while the user has questions to answer. It stays if there are none, and while
          the answers are sent. */}
      {!isAsking && (isGuest ? <GuestLoadingView /> : <LoadingView textKey={loadingTextKey} />)}
      {isAtConsents ? (
        <ConsentsScreen onConsentsFinishAction={() => send({ type: 'consentsAnswered' })} />
      ) : (
        <BootstrapDialog state={state} send={send} />
      )}
    </View>
  );
});

const GuestLoadingView = () => (
  <View style={[commonStyles.flex, commonStyles.centerItems]}>
    <LoadingCircle testID={testIds.SPINNER} />
  </View>
);

/** Memoized, so that it doesn't render again each time the start-up changes its state. */
const LoadingView = memo(function LoadingView({ textKey }: { textKey: string }) {
  const testProps = useTestProps();
  const { backgroundImage, logo, bodyColor } = useSelector(selectDefaultPageStyle);
  const profile = useSelector(selectUserProfile);
  return (
    <>
      <BackgroundPicture url={backgroundImage} />
      <SafeAreaView style={[commonStyles.flex, commonStyles.centerItems]}>
        <OperatorLogo url={logo} testID={testIds.LOGO} style={startUpLogoSize} />
        {!!profile?.avatar_url && <Image source={{ uri: profile.avatar_url }} style={styles.avatar} />}
        {profile && <LocalizedText textKey={profile.name ?? ''} style={[styles.name, { color: bodyColor }]} />}
        <View style={styles.progress}>
          <LoadingCircle testID={testIds.SPINNER} />
          <LocalizedText textKey={textKey} {...testProps(testIds.TEXT)} style={[styles.text, { color: bodyColor }]} />
        </View>
      </SafeAreaView>
    </>
  );
});

const styles = StyleSheet.create({
  avatar: { width: 96, height: 96, borderRadius: 48, marginTop: 24 },
  name: { marginTop: 12, fontFamily: Fonts.main.bold, fontSize: 20 },
  progress: {
    position: 'absolute',
    left: widthPercentageToDP(16),
    right: widthPercentageToDP(16),
    bottom: heightPercentageToDP(64),
    alignItems: 'center',
    gap: 16,
  },
  text: { fontFamily: Fonts.main.regular, fontSize: 16, textAlign: 'center' },
});
