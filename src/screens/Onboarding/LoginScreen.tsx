import { useEffect, useState } from 'react';
import { KeyboardAvoidingView, ScrollView, StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { ActionButton } from 'src/components/buttons/ActionButton';
import { openExternalUrl } from 'src/components/deeplinks/openExternalUrl';
import { DialogView } from 'src/components/dialogs/DialogView';
import { Fonts } from 'src/components/text/fonts';
import { LocalizedText } from 'src/components/text/LocalizedText';
import { commonStyles } from 'src/components/theme/commonStyles';
import { whiteTransparent } from 'src/config/colors';
import { isIos } from 'src/platform/os';
import { heightPercentageToDP, widthPercentageToDP } from 'src/platform/screen/scaling';
import { PAGES } from 'src/services/locale/localeConstants';
import { SCREEN } from 'src/services/navigation/screens';
import { selectFeatureControlConfig, selectLayoutConfig } from 'src/store/config/selectors';
import { loginAsGuest, loginWithCredentials } from 'src/store/user/actions';
import { selectLoginError } from 'src/store/user/selectors';
import { LOGIN_TEXT_KEYS } from 'src/translations/keys/loginTextKeys';
import { CredentialInput } from './login/CredentialInput';
import { validateEmail, validatePassword } from './login/validateCredentials';
import { BackgroundPicture, OperatorLogo } from './operatorPictures';
import type { StartUpScreenProps } from './startUpNavigation';

/**
 * Typed as `string` to skip the check of text keys: only the operator's translations contain this key, not our
 * dictionaries.
 */
const FORGOT_PASSWORD: string = LOGIN_TEXT_KEYS.FORGOT_TXT;

const textFieldProps = { autoCorrect: false, autoCapitalize: 'none', autoComplete: 'off' } as const;

export function LoginScreen({ navigation }: StartUpScreenProps) {
  const dispatch = useDispatch();
  const layout = useSelector(selectLayoutConfig);
  const hasGuestMode = !!useSelector(selectFeatureControlConfig).guest_mode;
  const loginError = useSelector(selectLoginError);
  const [email, setEmail] = useState('');
  const [emailError, setEmailError] = useState('');
  const [password, setPassword] = useState('');
  const [passwordError, setPasswordError] = useState('');
  const [isFailureShown, setIsFailureShown] = useState(false);

  useEffect(() => {
    if (loginError) setIsFailureShown(true);
  }, [loginError]);

  const enterAsGuest = () => {
    dispatch(loginAsGuest());
    navigation.replace(SCREEN.ROOT);
  };
  const logIn = () => {
    const errors = [validateEmail(email), validatePassword(password)] as const;
    setEmailError(errors[0]);
    setPasswordError(errors[1]);
    if (errors.some(Boolean)) return;
    const onSuccess = () => navigation.replace(SCREEN.PERSONALIZE_SCREEN, {});
    dispatch(loginWithCredentials(email, password, { onSuccess }));
  };

  return (
    <KeyboardAvoidingView
      behavior={isIos() ? 'padding' : 'height'}
      style={[commonStyles.flex, { backgroundColor: layout.background }]}
    >
      <BackgroundPicture url={layout.login_background} />
      <ScrollView bounces={false} keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        <OperatorLogo url={layout.logo} style={styles.logo} />
        <CredentialInput
          {...textFieldProps}
          keyboardType="email-address"
          placeholder={LOGIN_TEXT_KEYS.EMAIL}
          text={email}
          onChangeText={setEmail}
          onEndEditing={() => setEmailError(validateEmail(email))}
          errorText={emailError}
          errorColor={layout.error_color}
        />
        <CredentialInput
          {...textFieldProps}
          secureTextEntry
          placeholder={LOGIN_TEXT_KEYS.PASSWORD}
          text={password}
          onChangeText={setPassword}
          onEndEditing={() => setPasswordError(validatePassword(password))}
          errorText={passwordError}
          errorColor={layout.error_color}
        />
        <LocalizedText
          role="link"
          numberOfLines={2}
          textKey={FORGOT_PASSWORD}
          onPress={() => openExternalUrl(PAGES.FORGOT_PASSWORD)}
          style={styles.forgotPassword}
        />
        <View style={styles.buttons}>
          <ActionButton title={LOGIN_TEXT_KEYS.LOGIN} onPress={logIn} primaryButton />
          <ActionButton title={LOGIN_TEXT_KEYS.SIGN_UP} onPress={() => openExternalUrl(PAGES.SIGN_UP)} />
          {hasGuestMode && (
            <ActionButton title={LOGIN_TEXT_KEYS.SCREEN_LOGIN_GUEST_MODE_BUTTON} onPress={enterAsGuest} />
          )}
        </View>
      </ScrollView>
      {isFailureShown && (
        <DialogView
          title={LOGIN_TEXT_KEYS.SCREEN_LOGIN_FAILED_HEADER}
          description={LOGIN_TEXT_KEYS.LOGIN_ERROR_TEXT}
          showTappableErrorURL
          actionButtonTitle={LOGIN_TEXT_KEYS.SCREEN_LOGIN_FAILED_TRY_AGAIN_BUTTON}
          actionButtonOnPress={() => setIsFailureShown(false)}
        />
      )}
    </KeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', paddingVertical: heightPercentageToDP(24) },
  logo: { width: widthPercentageToDP(170, 240), height: heightPercentageToDP(60), marginBottom: 24 },
  forgotPassword: {
    maxWidth: widthPercentageToDP(328, 328),
    marginVertical: 16,
    fontFamily: Fonts.main.regular,
    fontSize: 14,
    color: whiteTransparent(0.7),
    textDecorationLine: 'underline',
  },
  buttons: { marginTop: 12 },
});
