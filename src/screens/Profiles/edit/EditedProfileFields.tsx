import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PROFILE_TEXT_KEYS } from 'src/components/profiles/profileTextKeys';
import { APPIUM_KEYS } from 'src/components/testIds/appiumKeys';
import { AnnouncedText } from 'src/components/text/AnnouncedText';
import { Fonts } from 'src/components/text/fonts';
import { COLOR } from 'src/config/colors';
import type { PageStyling } from 'src/config/types';
import { widthPercentageToDP } from 'src/platform/screen/scaling';
import { navigateToScreen } from 'src/services/navigation/navigation';
import type { ProfileAvatarCollectionParams } from 'src/services/navigation/routeParams';
import { SCREEN } from 'src/services/navigation/screens';
import { MAX_NAME_DISPLAY_LENGTH } from 'src/services/profiles/profileNames';
import type { Profile } from 'src/services/profiles/profileTypes';
import { ContentRatingControls } from '../form/ContentRatingControls';
import { ContentRatingModal } from '../form/ContentRatingModal';
import { formStyles } from '../form/formStyles';
import { ProfileNameInput } from '../form/ProfileNameInput';
import { ProfileItem } from '../tile/ProfileItem';
import type { useEditedProfile } from './useEditedProfile';

interface EditedProfileFieldsProps {
  profile: Profile;
  /** The position of the profile in the list of profiles. */
  index?: number;
  form: ReturnType<typeof useEditedProfile>;
  pageStyle: PageStyling;
}

const testIds = APPIUM_KEYS.PROFILES.EDIT_MODE;

/** The fields for the avatar, name and kids mode of a profile. The owner's profile has no kids mode. */
export function EditedProfileFields({ profile, index, form, pageStyle }: EditedProfileFieldsProps) {
  const openAvatars = () => {
    const params: ProfileAvatarCollectionParams = {
      selectedProfileKey: form.avatar?.key ?? profile.avatarId,
      handleOnPress: form.setAvatar,
    };
    navigateToScreen(SCREEN.PROFILE_AVATAR_COLLECTION, params);
  };
  return (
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
        label={PROFILE_TEXT_KEYS.PROFILE_AVATAR_COLLECTION_TITLE}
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
          <AnnouncedText textKey={PROFILE_TEXT_KEYS.PROFILE_NAME_EMPTY_ERROR} style={styles.nameError} />
        )}
        {!profile.default && <KidsMode form={form} />}
      </View>
    </View>
  );
}

function KidsMode({ form }: Pick<EditedProfileFieldsProps, 'form'>) {
  const [isRatingListOpen, setIsRatingListOpen] = useState(false);
  return (
    <>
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
      {form.isKids && (
        <ContentRatingModal
          isVisible={isRatingListOpen}
          onClose={() => setIsRatingListOpen(false)}
          selectedContentRating={form.rating}
          onPressContentRating={form.chooseRating}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  avatar: { flexGrow: 0, flexBasis: 'auto', marginBottom: 0 },
  fields: { gap: 12 },
  nameError: {
    maxWidth: widthPercentageToDP(266, 266),
    fontFamily: Fonts.main.regular,
    fontSize: 14,
    color: COLOR.RED,
  },
});
