import { DialogView } from 'src/components/dialogs/DialogView';
import { errorDialogProps } from 'src/components/dialogs/errorDialogProps';
import { APPLICATION_ERRORS } from 'src/services/errors/applicationErrors';
import { PROFILE_TEXT_KEYS } from './profileTextKeys';

const { AF06 } = APPLICATION_ERRORS;

interface ActivationErrorDialogProps {
  onUseDefault: () => void;
  onTryAgain: () => void;
}

/** Shown if the chosen profile doesn't exist any more, because another device has deleted it. */
export function ActivationErrorDialog({ onUseDefault, onTryAgain }: ActivationErrorDialogProps) {
  return (
    <DialogView
      {...errorDialogProps(AF06)}
      actionButtonTitle={PROFILE_TEXT_KEYS.USE_DEFAULT_BUTTON}
      actionButtonOnPress={onUseDefault}
      cancelButtonTitle={PROFILE_TEXT_KEYS.TRY_AGAIN_BUTTON}
      cancelButtonOnPress={onTryAgain}
      cancelButtonBordered
    />
  );
}
