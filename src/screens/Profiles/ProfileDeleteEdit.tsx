import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { useDispatch } from 'react-redux';
import { PROFILE_TEXT_KEYS } from 'src/components/profiles/profileTextKeys';
import { useProfileDataManager } from 'src/components/profiles/useProfileDataManager';
import { APPIUM_KEYS } from 'src/components/testIds/appiumKeys';
import { commonStyles } from 'src/components/theme/commonStyles';
import { usePageStyleOfOwnScreen } from 'src/components/theme/pageStyle';
import { InertView } from 'src/platform/inertView';
import { keyboardFocus } from 'src/platform/keyboardFocus';
import { type LeavableScreen, leaveScreen } from 'src/services/navigation/leaveScreen';
import type { ProfileDeleteEditParams } from 'src/services/navigation/routeParams';
import { getProfileType } from 'src/services/profiles/profileTypes';
import { setNeedsReload } from 'src/store/profiles/actions';
import { useTracking } from 'src/tracking/context/useTracking';
import { SWRVE_PAGE_VIEW } from 'src/tracking/events/eventNames';
import { EditedProfileFields } from './edit/EditedProfileFields';
import { ProfileDelete } from './edit/ProfileDelete';
import { ProfileEditError } from './edit/ProfileEditError';
import { useEditedProfile } from './edit/useEditedProfile';
import { BaseKeyboardAwareScreen } from './form/BaseKeyboardAwareScreen';
import { CloseButton } from './form/CloseButton';
import { FormButton } from './form/FormButton';
import { formStyles } from './form/formStyles';
import { ProfileFormLoading } from './form/ProfileFormLoading';
import { TitleSection } from './form/TitleSection';

interface ProfileDeleteEditProps {
  navigation: LeavableScreen;
  route: { params: ProfileDeleteEditParams };
}

const testIds = APPIUM_KEYS.PROFILES.EDIT_MODE;
const FORM = 'profile form';

/** Changes or deletes a profile. The owner's profile can't become a kids profile or be deleted. */
export function ProfileDeleteEdit({ navigation, route }: ProfileDeleteEditProps) {
  const { profile, index, closeEditMode } = route.params;
  const isOwner = !!profile.default;
  const dispatch = useDispatch();
  const track = useTracking();
  const pageStyle = usePageStyleOfOwnScreen();
  const manager = useProfileDataManager();

  const form = useEditedProfile(profile);
  const [isDeleting, setIsDeleting] = useState(false);

  useEffect(() => track(SWRVE_PAGE_VIEW, { page_name: 'EDIT_PROFILE' }), [track]);
  const close = () => {
    closeEditMode?.();
    leaveScreen(navigation);
  };
  const closeWithFreshList = () => {
    void manager.getProfiles();
    close();
    manager.resetErrors();
  };
  const save = () => {
    const changes = form.readChanges();
    if (!changes) return;
    // Kids profiles have other pages than adults' profiles. So after a switch of kids mode, the profile selection loads
    // the pages again when this profile is next chosen.
    if ('kids' in changes) dispatch(setNeedsReload(true));
    const [goBack, skipConfigReload] = [true, true];
    void manager.updateProfile(changes, profile.id, closeEditMode, goBack, skipConfigReload);
  };
  const askToDelete = () => {
    keyboardFocus.save(FORM);
    setIsDeleting(true);
  };
  const keep = () => {
    setIsDeleting(false);
    keyboardFocus.restore(FORM);
  };
  const remove = () => {
    setIsDeleting(false);
    void manager.deleteProfile(profile.id, getProfileType(profile), closeEditMode);
  };

  if (manager.isEditingProfile) return <ProfileFormLoading backgroundColor={pageStyle.backgroundColor} />;
  return (
    <View style={commonStyles.flex}>
      <InertView isInert={isDeleting} style={commonStyles.flex}>
        <BaseKeyboardAwareScreen>
          <View style={formStyles.column}>
            <TitleSection
              title={PROFILE_TEXT_KEYS.PROFILES_EDIT_PROFILE_TITLE}
              description={
                isOwner
                  ? PROFILE_TEXT_KEYS.PROFILE_EDIT_OWNER_PROFILE_DESCRIPTION
                  : PROFILE_TEXT_KEYS.PROFILE_EDIT_STANDARD_PROFILE_DESCRIPTION
              }
              titleTestId={testIds.TITLE}
              subtitleTestId={testIds.SUBTITLE}
            />
            <EditedProfileFields profile={profile} index={index} form={form} pageStyle={pageStyle} />
            <View style={[formStyles.buttons, formStyles.atEnd]}>
              {!isOwner && (
                <FormButton
                  title={PROFILE_TEXT_KEYS.DELETE_BUTTON}
                  onPress={askToDelete}
                  testID={testIds.DELETE_BUTTON}
                />
              )}
              <FormButton title={PROFILE_TEXT_KEYS.BUTTON_SAVE} onPress={save} isPrimary testID={testIds.SAVE_BUTTON} />
            </View>
          </View>
        </BaseKeyboardAwareScreen>
        <CloseButton onPress={close} color={pageStyle.bodyColor} testID={testIds.EXIT_BUTTON} />
      </InertView>
      {isDeleting && (
        <SafeAreaView style={[StyleSheet.absoluteFill, { backgroundColor: pageStyle.backgroundColor }]}>
          <ProfileDelete handleOnDeletePressed={remove} handleCloseDelete={keep} />
        </SafeAreaView>
      )}
      <ProfileEditError
        updateError={manager.error}
        deleteError={manager.errorDeleteProfile}
        onStay={manager.resetErrors}
        onLeave={closeWithFreshList}
      />
    </View>
  );
}
