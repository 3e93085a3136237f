import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { useDispatch } from 'react-redux';
import { PROFILE_TEXT_KEYS } from 'src/components/profiles/profileTextKeys';
import { useProfileDataManager } from 'src/components/profiles/useProfileDataManager';
import { APPIUM_KEYS } from 'src/components/testIds/appiumKeys';
import { Fonts } from 'src/components/text/fonts';
import { LocalizedText } from 'src/components/text/LocalizedText';
import { commonStyles } from 'src/components/theme/commonStyles';
import { usePageStyleOfOwnScreen } from 'src/components/theme/pageStyle';
import { COLOR } from 'src/config/colors';
import { type LeavableScreen, leaveScreen } from 'src/services/navigation/leaveScreen';
import { navigateToScreen } from 'src/services/navigation/navigation';
import type { ProfileAvatarCollectionParams, ProfileDeleteEditParams } from 'src/services/navigation/routeParams';
import { SCREEN } from 'src/services/navigation/screens';
import { MAX_NAME_DISPLAY_LENGTH } from 'src/services/profiles/profileNames';
import { getProfileType } from 'src/services/profiles/profileTypes';
import { setNeedsReload } from 'src/store/profiles/actions';
import { useTracking } from 'src/tracking/context/useTracking';
import { SWRVE_PAGE_VIEW } from 'src/tracking/events/eventNames';
import { ProfileDelete } from './edit/ProfileDelete';
import { ProfileEditError } from './edit/ProfileEditError';
import { useEditedProfile } from './edit/useEditedProfile';
import { BaseKeyboardAwareScreen } from './form/BaseKeyboardAwareScreen';
import { CloseButton } from './form/CloseButton';
import { ContentRatingControls } from './form/ContentRatingControls';
import { ContentRatingModal } from './form/ContentRatingModal';
import { FormButton } from './form/FormButton';
import { formStyles } from './form/formStyles';
import { ProfileFormLoading } from './form/ProfileFormLoading';
import { ProfileNameInput } from './form/ProfileNameInput';
import { TitleSection } from './form/TitleSection';
import { ProfileItem } from './tile/ProfileItem';

interface ProfileDeleteEditProps {
  navigation: LeavableScreen;
  route: { params: ProfileDeleteEditParams };
}

const testIds = APPIUM_KEYS.PROFILES.EDIT_MODE;

/** Changes or deletes a profile. The owner's profile can't become a kids profile or be deleted. */
export function ProfileDeleteEdit({ navigation, route }: ProfileDeleteEditProps) {
  const { profile, index, closeEditMode } = route.params;
  const isOwner = !!profile.default;
  const dispatch = useDispatch();
  const track = useTracking();
  const pageStyle = usePageStyleOfOwnScreen();
  const manager = useProfileDataManager();

  const form = useEditedProfile(profile);
  const [isRatingListOpen, setIsRatingListOpen] = useState(false);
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
  const openAvatars = () => {
    const params: ProfileAvatarCollectionParams = {
      selectedProfileKey: form.avatar?.key ?? profile.avatarId,
      handleOnPress: form.setAvatar,
    };
    navigateToScreen(SCREEN.PROFILE_AVATAR_COLLECTION, params);
  };
  const save = () => {
    const changes = form.readChanges();
    if (!changes) return;
    // Kids mode changes which pages exist. The selection reloads them when the profile is next chosen.
    if ('kids' in changes) dispatch(setNeedsReload(true));
    const [goBack, skipConfigReload] = [true, true];
    void manager.updateProfile(changes, profile.id, closeEditMode, goBack, skipConfigReload);
  };
  const remove = () => {
    setIsDeleting(false);
    void manager.deleteProfile(profile.id, getProfileType(profile), closeEditMode);
  };

  if (manager.isEditingProfile) return <ProfileFormLoading backgroundColor={pageStyle.backgroundColor} />;
  if (isDeleting) {
    return (
      <SafeAreaView style={[commonStyles.flex, { backgroundColor: pageStyle.backgroundColor }]}>
        <ProfileDelete handleOnDeletePressed={remove} handleCloseDelete={() => setIsDeleting(false)} />
      </SafeAreaView>
    );
  }
  return (
    <View style={commonStyles.flex}>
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
          <View style={formStyles.fields}>
            <ProfileItem
              item={profile}
              index={index}
              handleOnPress={openAvatars}
              pageStyle={pageStyle}
              isEditMode
              showProfileType={false}
              selectedAvatarUrl={form.avatar?.value}
              nameLength={MAX_NAME_DISPLAY_LENGTH}
              testID={testIds.ICON}
              pressableContainerStyle={styles.avatar}
            />
            <View style={styles.fields}>
              <ProfileNameInput
                name={form.name}
                onChangeName={form.changeName}
                isValid={form.isNameValid}
                pageStyle={pageStyle}
                testID={testIds.PROFILE_NAME_FIELD}
              />
              {!form.isNameValid && (
                <LocalizedText
                  role="alert"
                  textKey={PROFILE_TEXT_KEYS.PROFILE_NAME_EMPTY_ERROR}
                  style={styles.nameError}
                />
              )}
              {!isOwner && (
                <ContentRatingControls
                  showContentRatingSection={form.isKids}
                  setShowContentRatingSection={form.setIsKids}
                  selectedContentRating={form.rating}
                  setSelectedContentRating={form.setRating}
                  openContentRatingModal={() => setIsRatingListOpen(true)}
                  handleChangeProfileType={form.switchKidsMode}
                  infoText={form.infoText}
                  toggleTestId={testIds.KIDS_MODE_TOGGLE}
                  textTestId={testIds.KIDS_MODE_TITLE}
                />
              )}
            </View>
          </View>
          <View style={[formStyles.buttons, formStyles.atEnd]}>
            {!isOwner && (
              <FormButton
                title={PROFILE_TEXT_KEYS.DELETE_BUTTON}
                onPress={() => setIsDeleting(true)}
                testID={testIds.DELETE_BUTTON}
              />
            )}
            <FormButton title={PROFILE_TEXT_KEYS.BUTTON_SAVE} onPress={save} isPrimary testID={testIds.SAVE_BUTTON} />
          </View>
        </View>
      </BaseKeyboardAwareScreen>
      <CloseButton onPress={close} color={pageStyle.bodyColor} testID={testIds.EXIT_BUTTON} />
      {form.isKids && !isOwner && (
        <ContentRatingModal
          isVisible={isRatingListOpen}
          onClose={() => setIsRatingListOpen(false)}
          selectedContentRating={form.rating}
          onPressContentRating={form.chooseRating}
        />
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

const styles = StyleSheet.create({
  avatar: { flexGrow: 0, flexBasis: 'auto', marginBottom: 0 },
  fields: { gap: 12 },
  nameError: { fontFamily: Fonts.main.regular, fontSize: 14, color: COLOR.RED },
});
