import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { useSelector } from 'react-redux';
import { ActionButton } from 'src/components/buttons/ActionButton';
import { PROFILE_TEXT_KEYS } from 'src/components/profiles/profileTextKeys';
import { useProfileDataManager } from 'src/components/profiles/useProfileDataManager';
import { APPIUM_KEYS } from 'src/components/testIds/appiumKeys';
import { Fonts } from 'src/components/text/fonts';
import { LocalizedText } from 'src/components/text/LocalizedText';
import { commonStyles } from 'src/components/theme/commonStyles';
import { usePageStyleOfOwnScreen } from 'src/components/theme/pageStyle';
import { hexColorToRGBA } from 'src/config/colors';
import { isTablet, widthPercentageToDP } from 'src/platform/screen/scaling';
import { type LeavableScreen, leaveScreen } from 'src/services/navigation/leaveScreen';
import { navigateToScreen, redirectTo } from 'src/services/navigation/navigation';
import type { ProfileDeleteEditParams, ProfileSelectParams } from 'src/services/navigation/routeParams';
import { SCREEN } from 'src/services/navigation/screens';
import { MAX_NAME_DISPLAY_LENGTH } from 'src/services/profiles/profileNames';
import type { Profile } from 'src/services/profiles/profileTypes';
import { selectIfConfigRequestPending } from 'src/store/config/selectors';
import { selectActiveProfile, selectInitializedProfile, selectProfiles } from 'src/store/profiles/selectors';
import { UI_TEXT_KEYS } from 'src/translations/keys/uiTextKeys';
import { CloseButton } from './form/CloseButton';
import { ProfileFormLoading } from './form/ProfileFormLoading';
import { RememberMe } from './select/RememberMe';
import { ActivationError, ProfileListError } from './select/SelectionError';
import { selectionTexts, selectionTiles } from './select/selectionTexts';
import { type TransitionNavigation, useArrival } from './select/useArrival';
import { useProfileChoice } from './select/useProfileChoice';
import { ProfileItem } from './tile/ProfileItem';

interface ProfileSelectProps {
  navigation: TransitionNavigation & LeavableScreen;
  route: { params?: ProfileSelectParams };
}

/** Asks who is watching, and leads to the forms that change the profiles. */
export function ProfileSelect({ navigation, route }: ProfileSelectProps) {
  const { isOpenedFromHeader = false, deeplink } = route.params ?? {};
  const pageStyle = usePageStyleOfOwnScreen();
  const profiles = useSelector(selectProfiles);
  const activeProfileId = useSelector(selectActiveProfile)?.id;
  const isInitialized = useSelector(selectInitializedProfile);
  const isConfigPending = useSelector(selectIfConfigRequestPending);
  const [isManaging, setIsManaging] = useState(false);
  const manager = useProfileDataManager();

  const leave = () => (navigation.canGoBack() ? leaveScreen(navigation) : redirectTo(SCREEN.ROOT));
  const close = () => (isManaging ? setIsManaging(false) : leave());
  const { choose, isEntering, stopEntering } = useProfileChoice({ ...manager, deeplink, close });

  useArrival({ navigation, isOpenedFromHeader, manager });

  if (manager.error !== undefined || manager.errorActivateProfile !== undefined) {
    return (
      <View style={[commonStyles.flex, { backgroundColor: pageStyle.backgroundColor }]}>
        {manager.error !== undefined ? (
          <ProfileListError
            hasProfileInUse={isOpenedFromHeader}
            onClose={() => {
              manager.resetErrors();
              close();
            }}
          />
        ) : (
          <ActivationError
            error={manager.errorActivateProfile}
            onTryAgain={() => {
              void manager.getProfiles();
              stopEntering();
            }}
          />
        )}
      </View>
    );
  }
  const isWorking = isOpenedFromHeader && (manager.isLoading || manager.isActiveLoading);
  if (isWorking || isEntering || isConfigPending) {
    return <ProfileFormLoading backgroundColor={pageStyle.backgroundColor} />;
  }

  const testIds = isManaging ? APPIUM_KEYS.PROFILES.MANAGE_PROFILE : APPIUM_KEYS.PROFILES.WHO_IS_WATCHING;
  const { title, description } = selectionTexts({ isManaging, isInitialized, profileCount: profiles?.length ?? 0 });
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
      <View style={styles.texts}>
        <LocalizedText
          role="heading"
          textKey={title}
          testID={testIds.TITLE}
          accessibilityLabel={testIds.TITLE}
          style={[styles.title, { color: pageStyle.bodyColor }]}
        />
        {description && (
          <LocalizedText
            textKey={description}
            testID={testIds.SUBTITLE}
            accessibilityLabel={testIds.SUBTITLE}
            style={[styles.description, { color: secondaryColor }]}
          />
        )}
      </View>
      <ScrollView
        scrollEnabled={!isTablet}
        showsVerticalScrollIndicator={false}
        style={styles.list}
        contentContainerStyle={styles.tiles}
      >
        {selectionTiles(profiles).map((profile, index) =>
          profile.id ? (
            <ProfileItem
              key={profile.id}
              item={profile}
              index={index}
              handleOnPress={pressProfile}
              pageStyle={pageStyle}
              isCurrentProfile={profile.id === activeProfileId}
              isEditMode={isManaging}
              showProfileType={false}
              showKidsOverlay
              nameLength={MAX_NAME_DISPLAY_LENGTH}
              testID={`${testIds.PROFILES}_${index}`}
              pressableContainerStyle={styles.tile}
            />
          ) : (
            <ProfileItem
              key="new"
              item={profile}
              handleOnPress={() => navigateToScreen(SCREEN.PROFILE_ADD)}
              pageStyle={pageStyle}
              isCreateNewProfile
              showProfileType={false}
              testID={APPIUM_KEYS.PROFILES.WHO_IS_WATCHING.ADD_PROFILE_BUTTON}
              pressableContainerStyle={styles.tile}
            />
          ),
        )}
      </ScrollView>
      <View style={styles.controls}>
        {isManaging ? (
          <ActionButton
            title={UI_TEXT_KEYS.CLOSE_BUTTON}
            onPress={close}
            buttonStyle={styles.button}
            testID={testIds.EXIT_BUTTON}
          />
        ) : (
          <>
            <RememberMe labelColor={secondaryColor} primaryColor={pageStyle.primaryColor} />
            <ActionButton
              title={PROFILE_TEXT_KEYS.MANAGE_BUTTON}
              onPress={() => setIsManaging(true)}
              buttonStyle={styles.button}
              testID={APPIUM_KEYS.PROFILES.WHO_IS_WATCHING.MANAGE_PROFILES_BUTTON}
            />
          </>
        )}
      </View>
      {activeProfileId && (!isManaging || isOpenedFromHeader) && (
        <CloseButton onPress={close} color={pageStyle.bodyColor} testID={testIds.EXIT_BUTTON} />
      )}
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  texts: { alignItems: 'center', marginTop: 56, marginBottom: 24, paddingHorizontal: 16, gap: 8 },
  title: {
    fontFamily: isTablet ? Fonts.main.extrabold : Fonts.main.bold,
    fontSize: isTablet ? 32 : 24,
    textAlign: 'center',
  },
  description: { fontFamily: Fonts.main.regular, fontSize: isTablet ? 16 : 14, textAlign: 'center' },
  list: { flex: 1 },
  tiles: {
    flexDirection: 'row',
    flexWrap: isTablet ? 'nowrap' : 'wrap',
    justifyContent: isTablet ? 'center' : 'flex-start',
    alignItems: isTablet ? 'center' : 'flex-start',
    flexGrow: isTablet ? 1 : 0,
    paddingHorizontal: widthPercentageToDP(24, 44),
    // Room for the ring around a tile that has the keyboard's focus.
    paddingTop: 4,
  },
  tile: isTablet ? {} : { flexGrow: 0, flexShrink: 0, flexBasis: '50%' },
  controls: { alignItems: 'center', paddingTop: 12, paddingBottom: 24, gap: 12 },
  button: { width: widthPercentageToDP(328, 266), marginTop: 0 },
});
