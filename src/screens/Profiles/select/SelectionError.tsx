import { useDispatch } from 'react-redux';
import { DialogView } from 'src/components/dialogs/DialogView';
import { errorDialogProps } from 'src/components/dialogs/errorDialogProps';
import { ActivationErrorDialog } from 'src/components/profiles/ActivationErrorDialog';
import { APPLICATION_ERRORS } from 'src/services/errors/applicationErrors';
import { removeActiveProfile } from 'src/store/profiles/actions';
import { UI_TEXT_KEYS } from 'src/translations/keys/uiTextKeys';

const { AF01, AF11 } = APPLICATION_ERRORS;

interface SelectionErrorProps {
  /** Set if the list of profiles could not be loaded. If it is undefined, the chosen profile has been deleted. */
  listError: unknown;
  hasProfileInUse: boolean;
  /** Opens the tabs. */
  onContinue: () => void;
  onClose: () => void;
  onTryAgain: () => void;
}

/** The dialog that says why no profile can be chosen, with buttons to continue. */
export function SelectionError({ listError, hasProfileInUse, onContinue, onClose, onTryAgain }: SelectionErrorProps) {
  const dispatch = useDispatch();
  const continueWithoutProfile = () => {
    dispatch(removeActiveProfile());
    onContinue();
  };
  if (listError === undefined) {
    return <ActivationErrorDialog onUseDefault={continueWithoutProfile} onTryAgain={onTryAgain} />;
  }
  return (
    <DialogView
      {...errorDialogProps(hasProfileInUse ? AF11 : AF01)}
      actionButtonTitle={UI_TEXT_KEYS.OK_BUTTON}
      actionButtonOnPress={onClose}
    />
  );
}
