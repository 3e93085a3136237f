import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { PROFILE_TEXT_KEYS } from 'src/components/profiles/profileTextKeys';
import { APPIUM_KEYS } from 'src/components/testIds/appiumKeys';
import { Fonts } from 'src/components/text/fonts';
import { LocalizedText } from 'src/components/text/LocalizedText';
import { useTestProps } from 'src/platform/accessibility';
import { setRememberProfileId, toggleRememberMe } from 'src/store/profiles/actions';
import { selectActiveProfile, selectIsRememberMeActive } from 'src/store/profiles/selectors';
import { ProfileSwitch } from '../form/ProfileSwitch';

/** The switch to remember the profile. Later starts then skip the profile selection. */
export function RememberMe({ labelColor, primaryColor }: { labelColor: string; primaryColor?: string }) {
  const testProps = useTestProps();
  const dispatch = useDispatch();
  const isRemembering = useSelector(selectIsRememberMeActive);
  const activeProfileId = useSelector(selectActiveProfile)?.id;
  const { REMEMBER_ME_TEXT, REMEMBER_ME_TOGGLE } = APPIUM_KEYS.PROFILES.WHO_IS_WATCHING;

  const change = (isOn: boolean) => {
    dispatch(toggleRememberMe(isOn));
    if (isOn && activeProfileId) dispatch(setRememberProfileId(activeProfileId));
  };
  return (
    <View style={styles.rememberMe}>
      <LocalizedText
        textKey={PROFILE_TEXT_KEYS.PROFILE_PROFILE_REMEMBER_MY_PROFILE_TOGGLE}
        {...testProps(REMEMBER_ME_TEXT)}
        style={[styles.rememberMeText, { color: labelColor }]}
      />
      <ProfileSwitch
        value={isRemembering}
        onValueChange={change}
        primaryColor={primaryColor}
        testID={REMEMBER_ME_TOGGLE}
        label={PROFILE_TEXT_KEYS.PROFILE_PROFILE_REMEMBER_MY_PROFILE_TOGGLE}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  rememberMe: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 16 },
  rememberMeText: { flexShrink: 1, fontFamily: Fonts.main.regular, fontSize: 14 },
});
