import { useNavigation } from '@react-navigation/native';
import { useEffect, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { DialogView } from 'src/components/dialogs/DialogView';
import { errorDialogProps } from 'src/components/dialogs/errorDialogProps';
import { PROFILE_TEXT_KEYS } from 'src/components/profiles/profileTextKeys';
import { useProfileDataManager } from 'src/components/profiles/useProfileDataManager';
import { APPIUM_KEYS } from 'src/components/testIds/appiumKeys';
import { AnnouncedText } from 'src/components/text/AnnouncedText';
import { Fonts } from 'src/components/text/fonts';
import { commonStyles } from 'src/components/theme/commonStyles';
import { usePageStyleOfOwnScreen } from 'src/components/theme/pageStyle';
import type { ContentRating, UserAvatar } from 'src/config/types';
import { useTestProps } from 'src/platform/accessibility';
import { widthPercentageToDP } from 'src/platform/screen/scaling';
import { APPLICATION_ERRORS } from 'src/services/errors/applicationErrors';
import { findBestAvailableLanguage } from 'src/services/locale/findBestAvailableLanguage';
import { leaveScreen } from 'src/services/navigation/leaveScreen';
import { navigateToScreen } from 'src/services/navigation/navigation';
import type { ProfileAvatarCollectionParams } from 'src/services/navigation/routeParams';
import { SCREEN } from 'src/services/navigation/screens';
import { getClientRef } from 'src/services/profiles/getClientRef';
import { validateProfileName } from 'src/services/profiles/profileNames';
import { selectLanguagesList } from 'src/store/config/selectors';
import { selectOwnerProfile } from 'src/store/profiles/selectors';
import { useTracking } from 'src/tracking/context/useTracking';
import { SWRVE_PAGE_VIEW } from 'src/tracking/events/eventNames';
import { UI_TEXT_KEYS } from 'src/translations/keys/uiTextKeys';
import { BaseKeyboardAwareScreen } from './form/BaseKeyboardAwareScreen';
import { CloseButton } from './form/CloseButton';
import { ContentRatingControls } from './form/ContentRatingControls';
import { ContentRatingModal } from './form/ContentRatingModal';
import { EditableAvatar } from './form/EditableAvatar';
import { FormButton } from './form/FormButton';
import { formStyles } from './form/formStyles';
import { newProfileData } from './form/newProfileData';
import { ProfileFormLoading } from './form/ProfileFormLoading';
import { ProfileNameInput } from './form/ProfileNameInput';
import { TitleSection } from './form/TitleSection';
import { useDraft } from './form/useDraft';

const testIds = APPIUM_KEYS.PROFILES.ADD_PROFILE;
const { AF02 } = APPLICATION_ERRORS;

interface NewProfileForm {
  /**
   * Identifies the new profile in each attempt to save it. If only the response of an attempt was lost, the profile
   * exists already, and the next attempt must not create a second one.
   */
  clientRef: string;
  name: string;
  avatar?: UserAvatar;
  isKids: boolean;
  rating?: ContentRating;
}

const emptyForm = (): NewProfileForm => ({ clientRef: getClientRef(), name: '', isKids: false });

export function ProfileAdd() {
  const testProps = useTestProps();
  const navigation = useNavigation();
  const track = useTracking();
  const pageStyle = usePageStyleOfOwnScreen();
  const languages = useSelector(selectLanguagesList);
  const bestLanguage = useMemo(() => findBestAvailableLanguage(languages), [languages]);
  const owner = useSelector(selectOwnerProfile);
  const { addProfile, resetErrors, isEditingProfile, error } = useProfileDataManager();

  const [{ clientRef, name, avatar, isKids, rating }, change] = useDraft(SCREEN.PROFILE_ADD, emptyForm);
  const [isNameValid, setIsNameValid] = useState(true);
  const [isRatingListOpen, setIsRatingListOpen] = useState(false);

  useEffect(() => track(SWRVE_PAGE_VIEW, { page_name: 'CREATE_PROFILE' }), [track]);

  const setRating = (chosen: ContentRating | undefined) => change({ rating: chosen });
  const changeName = (text: string) => {
    change({ name: text });
    setIsNameValid(true);
  };
  const openAvatars = () => {
    const params: ProfileAvatarCollectionParams = {
      selectedProfileKey: avatar?.key,
      handleOnPress: (chosen) => change({ avatar: chosen }),
    };
    navigateToScreen(SCREEN.PROFILE_AVATAR_COLLECTION, params);
  };
  const save = () => {
    const isValid = validateProfileName(name);
    setIsNameValid(isValid);
    if (isValid) addProfile(newProfileData({ name, avatar, isKids, rating }, owner, bestLanguage), clientRef);
  };

  const form = (
    <>
      <BaseKeyboardAwareScreen>
        <View style={formStyles.column}>
          <TitleSection
            title={PROFILE_TEXT_KEYS.PROFILES_ADD_NEW_PROFILE_TITLE}
            description={PROFILE_TEXT_KEYS.PROFILES_ADD_NEW_PROFILE_DESCRIPTION}
            titleTestId={testIds.TITLE}
            subtitleTestId={testIds.SUBTITLE}
          />
          <View style={formStyles.fields}>
            <EditableAvatar
              avatarUrl={avatar?.value}
              onPress={openAvatars}
              pageStyle={pageStyle}
              testID={testIds.ICON}
            />
            <View>
              <ProfileNameInput
                name={name}
                onChangeName={changeName}
                isValid={isNameValid}
                pageStyle={pageStyle}
                testID={testIds.PROFILE_NAME_FIELD}
              />
              <View style={[styles.nameError, !isNameValid && styles.shownNameError]}>
                {!isNameValid && (
                  <AnnouncedText
                    textKey={PROFILE_TEXT_KEYS.PROFILE_NAME_EMPTY_ERROR}
                    {...testProps(testIds.EMPTY_NAME_ERROR)}
                    style={[styles.nameErrorText, { color: pageStyle.errorColor }]}
                  />
                )}
              </View>
              <ContentRatingControls
                showContentRatingSection={isKids}
                setShowContentRatingSection={(nowKids) => change({ isKids: nowKids })}
                selectedContentRating={rating}
                setSelectedContentRating={setRating}
                openContentRatingModal={() => setIsRatingListOpen(true)}
                toggleTestId={testIds.KIDS_MODE_TOGGLE}
                textTestId={testIds.KIDS_MODE_TITLE}
              />
            </View>
          </View>
          <View style={[formStyles.buttons, formStyles.atEnd]}>
            <FormButton title={PROFILE_TEXT_KEYS.BUTTON_SAVE} onPress={save} isPrimary testID={testIds.SAVE_BUTTON} />
          </View>
        </View>
      </BaseKeyboardAwareScreen>
      <CloseButton onPress={() => leaveScreen(navigation)} color={pageStyle.bodyColor} testID={testIds.EXIT_BUTTON} />
      {isKids && (
        <ContentRatingModal
          isVisible={isRatingListOpen}
          onClose={() => setIsRatingListOpen(false)}
          selectedContentRating={rating}
          onPressContentRating={setRating}
        />
      )}
    </>
  );

  return (
    <View style={commonStyles.flex}>
      {isEditingProfile ? <ProfileFormLoading backgroundColor={pageStyle.backgroundColor} /> : form}
      {error !== undefined && (
        <DialogView
          {...errorDialogProps(AF02)}
          actionButtonTitle={UI_TEXT_KEYS.OK_BUTTON}
          actionButtonOnPress={resetErrors}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  nameError: { minHeight: 20, maxWidth: widthPercentageToDP(266, 266), justifyContent: 'center' },
  nameErrorText: { fontFamily: Fonts.main.regular, fontSize: 14 },
  shownNameError: { marginVertical: 10 },
});
