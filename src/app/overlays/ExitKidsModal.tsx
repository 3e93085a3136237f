import { useDispatch, useSelector } from 'react-redux';
import { DialogView } from 'src/components/dialogs/DialogView';
import { PROFILE_TEXT_KEYS } from 'src/components/profiles/profileTextKeys';
import { APPIUM_KEYS } from 'src/components/testIds/appiumKeys';
import { navigateToScreen } from 'src/services/navigation/navigation';
import { SCREEN } from 'src/services/navigation/screens';
import { hideExitKidsModal } from 'src/store/profiles/actions';
import { selectExitKidsModalVisible } from 'src/store/profiles/selectors';

const testIds = APPIUM_KEYS.PROFILES.EXIT_KIDS_MODE;

/** Asks whether to leave a kids profile. It stays open until the profile selection has opened, which then hides it. */
export function ExitKidsModal() {
  const isVisible = useSelector(selectExitKidsModalVisible);
  const dispatch = useDispatch();
  if (!isVisible) return null;
  return (
    <DialogView
      title={PROFILE_TEXT_KEYS.PROFILE_EXIT_KIDS_PROFILE_TITLE}
      titleTestId={testIds.TITLE}
      description={PROFILE_TEXT_KEYS.PROFILE_EXIT_KIDS_PROFILE_DESCRIPTION}
      subtitleTestId={testIds.SUBTITLE}
      cancelButtonTitle={PROFILE_TEXT_KEYS.STAY_BUTTON}
      cancelButtonOnPress={() => dispatch(hideExitKidsModal())}
      cancelPrimary
      cancelButtonTestId={testIds.CANCEL_BUTTON}
      actionButtonTitle={PROFILE_TEXT_KEYS.EXIT_BUTTON}
      actionButtonOnPress={() => navigateToScreen(SCREEN.PROFILE_SELECT, { isOpenedFromHeader: true })}
      actionPrimary={false}
      actionButtonBordered
      actionButtonTestId={testIds.EXIT_BUTTON}
    />
  );
}
