import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { PROFILE_TEXT_KEYS } from 'src/components/profiles/profileTextKeys';
import { APPIUM_KEYS } from 'src/components/testIds/appiumKeys';
import { fontScale, isTablet } from 'src/platform/screen/scaling';
import { FormButton } from '../form/FormButton';
import { formStyles } from '../form/formStyles';
import { TitleSection } from '../form/TitleSection';

interface ProfileDeleteProps {
  handleOnDeletePressed: () => void;
  handleCloseDelete: () => void;
  viewStyle?: StyleProp<ViewStyle>;
}

const testIds = APPIUM_KEYS.PROFILES.DELETE_PROFILE;

/** Asks whether to delete the profile, because its history is deleted as well. */
export function ProfileDelete({ handleOnDeletePressed, handleCloseDelete, viewStyle }: ProfileDeleteProps) {
  return (
    <View style={[styles.question, viewStyle]}>
      <View style={styles.texts}>
        <TitleSection
          title={PROFILE_TEXT_KEYS.PROFILE_DELETE_PROFILE_TITLE}
          description={PROFILE_TEXT_KEYS.PROFILE_DELETE_PROFILE_DESCRIPTION}
          titleTestId={testIds.TITLE}
          subtitleTestId={testIds.SUBTITLE}
        />
      </View>
      <View style={formStyles.buttons}>
        <FormButton
          title={PROFILE_TEXT_KEYS.DELETE_BUTTON}
          onPress={handleOnDeletePressed}
          testID={testIds.DELETE_BUTTON}
        />
        <FormButton
          title={PROFILE_TEXT_KEYS.KEEP_BUTTON}
          onPress={handleCloseDelete}
          isPrimary
          testID={testIds.KEEP_BUTTON}
        />
      </View>
    </View>
  );
}

/** From one button to the next. Buttons grow with the letters that the user has chosen. */
const BUTTON_DISTANCE = Math.max(40, 24 * fontScale) + 12;

const styles = StyleSheet.create({
  question: {
    flex: 1,
    alignItems: 'center',
    justifyContent: isTablet ? 'center' : 'space-between',
    gap: 32,
    // On phones, the buttons are one place higher than those of the form. So a second press on the form's "Delete" hits
    // "Keep", and one on "Save" hits nothing.
    paddingBottom: isTablet ? 24 : 24 + BUTTON_DISTANCE,
  },
  texts: { flexGrow: isTablet ? 0 : 1, flexShrink: 1, justifyContent: 'center', paddingHorizontal: 16 },
});
