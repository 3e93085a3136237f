import { DialogView } from 'src/components/dialogs/DialogView';
import { errorDialogProps } from 'src/components/dialogs/errorDialogProps';
import { APPLICATION_ERRORS } from 'src/services/errors/applicationErrors';
import { isApiError } from 'src/services/http/ApiError';
import { PROFILE_TEXT_KEYS } from './profileTextKeys';

const { AF05, AF06 } = APPLICATION_ERRORS;

interface ActivationErrorDialogProps {
  error: unknown;
  onUseDefault: () => void;
  onTryAgain: () => void;
}

/** The back end refused to activate a profile; another device may have deleted it. */
export function ActivationErrorDialog({ error, onUseDefault, onTryAgain }: ActivationErrorDialogProps) {
  const isDeleted = isApiError(error) && error.response?.status === 404;
  return (
    <DialogView
      {...errorDialogProps(isDeleted ? AF06 : AF05)}
      actionButtonTitle={PROFILE_TEXT_KEYS.USE_DEFAULT_BUTTON}
      actionButtonOnPress={onUseDefault}
      cancelButtonTitle={PROFILE_TEXT_KEYS.TRY_AGAIN_BUTTON}
      cancelButtonOnPress={onTryAgain}
      cancelButtonBordered
    />
  );
}
