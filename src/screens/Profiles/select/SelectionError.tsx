import { useDispatch } from 'react-redux';
import { DialogView } from 'src/components/dialogs/DialogView';
import { errorDialogProps } from 'src/components/dialogs/errorDialogProps';
import { ActivationErrorDialog } from 'src/components/profiles/ActivationErrorDialog';
import { APPLICATION_ERRORS } from 'src/services/errors/applicationErrors';
import { redirectTo } from 'src/services/navigation/navigation';
import { SCREEN } from 'src/services/navigation/screens';
import { removeActiveProfile } from 'src/store/profiles/actions';
import { UI_TEXT_KEYS } from 'src/translations/keys/uiTextKeys';

const { AF01, AF11 } = APPLICATION_ERRORS;

/** The profile list couldn't be loaded, or the chosen profile couldn't be set up on this device. */
export function ProfileListError({ hasProfileInUse, onClose }: { hasProfileInUse: boolean; onClose: () => void }) {
  return (
    <DialogView
      {...errorDialogProps(hasProfileInUse ? AF11 : AF01)}
      actionButtonTitle={UI_TEXT_KEYS.OK_BUTTON}
      actionButtonOnPress={onClose}
    />
  );
}

export function ActivationError({ error, onTryAgain }: { error: unknown; onTryAgain: () => void }) {
  const dispatch = useDispatch();
  const goOnWithoutProfile = () => {
    dispatch(removeActiveProfile());
    redirectTo(SCREEN.ROOT);
  };
  return <ActivationErrorDialog error={error} onUseDefault={goOnWithoutProfile} onTryAgain={onTryAgain} />;
}
