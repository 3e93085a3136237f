/*
 * Shows the operator's background, logo and a single button, all styled from the layout config in
 * the store. A press first records in the storage that the page was shown, and only then leaves
 * it: a user with a profile goes to the start-up, one who has to log in goes to the login, and
 * anyone else continues as a guest.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { useDispatch, useSelector } from 'react-redux';
import { Fonts } from 'src/components/text/fonts';
import { LocalizedText } from 'src/components/text/LocalizedText';
import { commonStyles } from 'src/components/theme/commonStyles';
import { COLOR } from 'src/config/colors';
import { heightPercentageToDP, isTablet, widthPercentageToDP } from 'src/platform/screen/scaling';
import { redirectTo } from 'src/services/navigation/navigation';
import { SCREEN } from 'src/services/navigation/screens';
import { StorageKeys } from 'src/services/storage/storageKeys';
import { storageService } from 'src/services/storage/storageService';
import { selectIfUserNeedsToLogin, selectLayoutConfig } from 'src/store/config/selectors';
import { loginAsGuest } from 'src/store/user/actions';
import { selectUserProfile } from 'src/store/user/selectors';
import { BackgroundPicture, OperatorLogo } from './operatorPictures';

/**
 * Typed as `string` to skip the check of text keys: only the operator's translations contain this key, not our
 * dictionaries.
 */
const CONTINUE: string = 'SCREEN_LANDING_CONTINUE_BUTTON';

export function LandingScreen() {
  const dispatch = useDispatch();
  const layout = useSelector(selectLayoutConfig);
  const needsLogin = useSelector(selectIfUserNeedsToLogin);
  const profile = useSelector(selectUserProfile);
  const picture = isTablet ? layout.landing_background_web_tablet : layout.landing_background_phone_portrait;

  // The profile and the login requirement are those of the render in which the button was pressed.
  // A change in the store during the storage write doesn't alter the destination.
  const continuePressed = async () => {
    try {
      // The value is stored as the text `true`. Waiting for the write matters: without `await`, a
      // failure would escape the `catch` and the user would move on with nothing recorded.
      await storageService.setItem(StorageKeys.LANDING_PAGE_SHOWN, JSON.stringify(true));
    } catch {
      // The storage logs the error itself. The page stays open, so that the next press can try again.
      return;
    }
    // This check must come before the next one, since a user with a profile would otherwise be
    // sent to the login whenever the config requires one.
    if (profile) return redirectTo(SCREEN.PERSONALIZE_SCREEN);
    if (needsLogin) return redirectTo(SCREEN.LOGIN_SCREEN);
    // Only this path signs in a guest, and it does so before the tabs are requested.
    dispatch(loginAsGuest());
    redirectTo(SCREEN.ROOT);
  };

  return (
    <View style={[commonStyles.flex, { backgroundColor: layout.background }]}>
      <BackgroundPicture url={picture} />
      <SafeAreaView edges={['top', 'bottom']} style={styles.content}>
        <OperatorLogo url={layout.logo} style={styles.logo} />
        <Pressable
          role="button"
          onPress={continuePressed}
          style={({ pressed }) => [styles.button, { backgroundColor: layout.primary }, pressed && styles.pressed]}
        >
          <LocalizedText textKey={CONTINUE} style={styles.buttonText} />
        </Pressable>
      </SafeAreaView>
    </View>
  );
}

/**
 * These sizes are computed once, when the module loads. The colours from the layout config can't
 * be here, because they are known only when the screen renders. `space-between` pushes the logo to
 * the top and the button to the bottom.
 */
const styles = StyleSheet.create({
  content: { flex: 1, alignItems: 'center', justifyContent: 'space-between' },
  logo: { width: widthPercentageToDP(170, 240), height: heightPercentageToDP(60), marginTop: heightPercentageToDP(40) },
  button: {
    width: widthPercentageToDP(328, 328),
    height: 48,
    marginBottom: heightPercentageToDP(24),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 4,
  },
  pressed: { opacity: 0.5 },
  buttonText: { fontFamily: Fonts.main.bold, fontSize: 16, color: COLOR.WHITE },
});
