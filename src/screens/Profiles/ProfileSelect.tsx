import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { useSelector } from 'react-redux';
import { ActionButton } from 'src/components/buttons/ActionButton';
import { PROFILE_TEXT_KEYS } from 'src/components/profiles/profileTextKeys';
import { useProfileDataManager } from 'src/components/profiles/useProfileDataManager';
import { APPIUM_KEYS } from 'src/components/testIds/appiumKeys';
import { commonStyles } from 'src/components/theme/commonStyles';
import { usePageStyleOfOwnScreen } from 'src/components/theme/pageStyle';
import { hexColorToRGBA } from 'src/config/colors';
import { widthPercentageToDP } from 'src/platform/screen/scaling';
import type { LeavableScreen } from 'src/services/navigation/leaveScreen';
import { closeScreensBelow, navigateToScreen } from 'src/services/navigation/navigation';
import type { ProfileDeleteEditParams, ProfileSelectParams } from 'src/services/navigation/routeParams';
import { SCREEN } from 'src/services/navigation/screens';
import type { Profile } from 'src/services/profiles/profileTypes';
import { selectIfConfigRequestPending } from 'src/store/config/selectors';
import { selectActiveProfile, selectProfiles } from 'src/store/profiles/selectors';
import { UI_TEXT_KEYS } from 'src/translations/keys/uiTextKeys';
import { CloseButton } from './form/CloseButton';
import { ProfileFormLoading } from './form/ProfileFormLoading';
import { ProfileTiles } from './select/ProfileTiles';
import { RememberMe } from './select/RememberMe';
import { SelectionError } from './select/SelectionError';
import { SelectionHeading } from './select/SelectionHeading';
import { useProfileChoice } from './select/useProfileChoice';
import { type TransitionNavigation, useSelectionOpened } from './select/useSelectionOpened';

interface ProfileSelectProps {
  navigation: TransitionNavigation & LeavableScreen;
  route: { params?: ProfileSelectParams };
}

/** Asks who is watching, and leads to the forms that change the profiles. */
export function ProfileSelect({ navigation, route }: ProfileSelectProps) {
  const { isOpenedFromHeader = false, deeplink } = route.params ?? {};
  const pageStyle = usePageStyleOfOwnScreen();
  const hasProfileInUse = !!useSelector(selectActiveProfile)?.id;
  const hasProfiles = !!useSelector(selectProfiles);
  const isConfigPending = useSelector(selectIfConfigRequestPending);
  const [isManaging, setIsManaging] = useState(false);
  const manager = useProfileDataManager();

  const { choose, enter, leave, isEntering, stopEntering } = useProfileChoice({ ...manager, deeplink, navigation });
  const close = () => (isManaging ? setIsManaging(false) : leave());

  useSelectionOpened({ navigation, isOpenedFromHeader, manager });
  // Another device may have deleted the active profile. Without a profile there is no age limit, so the pages below
  // this screen are closed. Otherwise the user could return to them.
  useFocusEffect(
    useCallback(() => {
      if (!hasProfileInUse) closeScreensBelow();
    }, [hasProfileInUse]),
  );

  if (manager.error !== undefined || manager.errorActivateProfile !== undefined) {
    return (
      <View style={[commonStyles.flex, { backgroundColor: pageStyle.backgroundColor }]}>
        <SelectionError
          listError={manager.error}
          hasProfileInUse={isOpenedFromHeader}
          onContinue={enter}
          onClose={() => {
            manager.resetErrors();
            close();
          }}
          onTryAgain={() => {
            void manager.getProfiles();
            stopEntering();
          }}
        />
      </View>
    );
  }
  const isWorking = (isOpenedFromHeader || !hasProfiles) && (manager.isLoading || manager.isActiveLoading);
  if (isWorking || isEntering || isConfigPending) {
    return <ProfileFormLoading backgroundColor={pageStyle.backgroundColor} />;
  }

  const testIds = isManaging ? APPIUM_KEYS.PROFILES.MANAGE_PROFILE : APPIUM_KEYS.PROFILES.WHO_IS_WATCHING;
  const secondaryColor = hexColorToRGBA(pageStyle.bodyColor, 0.7);
  const pressProfile = (profile: Profile, index: number) => {
    if (!isManaging) {
      choose(profile);
      return;
    }
    const params: ProfileDeleteEditParams = { profile, index, closeEditMode: () => setIsManaging(false) };
    navigateToScreen(SCREEN.PROFILE_DELETE_EDIT, params);
  };

  return (
    <SafeAreaView style={[commonStyles.flex, { backgroundColor: pageStyle.backgroundColor }]}>
      <SelectionHeading
        isManaging={isManaging}
        color={pageStyle.bodyColor}
        secondaryColor={secondaryColor}
        testIds={testIds}
      />
      <ProfileTiles isManaging={isManaging} onPress={pressProfile} pageStyle={pageStyle} testID={testIds.PROFILES} />
      <View style={styles.controls}>
        {!isManaging && <RememberMe labelColor={secondaryColor} primaryColor={pageStyle.primaryColor} />}
        {/* The same button starts and ends the management of profiles, so that it keeps the keyboard focus. */}
        <ActionButton
          title={isManaging ? UI_TEXT_KEYS.CLOSE_BUTTON : PROFILE_TEXT_KEYS.MANAGE_BUTTON}
          onPress={isManaging ? close : () => setIsManaging(true)}
          buttonStyle={styles.button}
          testID={isManaging ? testIds.EXIT_BUTTON : APPIUM_KEYS.PROFILES.WHO_IS_WATCHING.MANAGE_PROFILES_BUTTON}
        />
      </View>
      {hasProfileInUse && (!isManaging || isOpenedFromHeader) && (
        <CloseButton onPress={close} color={pageStyle.bodyColor} testID={testIds.EXIT_BUTTON} />
      )}
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  controls: { alignItems: 'center', paddingTop: 12, paddingBottom: 24, gap: 12 },
  button: { width: widthPercentageToDP(328, 266), marginTop: 0 },
});
