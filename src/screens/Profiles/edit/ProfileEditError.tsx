import { DialogView } from 'src/components/dialogs/DialogView';
import { errorDialogProps } from 'src/components/dialogs/errorDialogProps';
import { APPLICATION_ERRORS } from 'src/services/errors/applicationErrors';
import { isApiError } from 'src/services/http/ApiError';
import { UI_TEXT_KEYS } from 'src/translations/keys/uiTextKeys';

const { AF03, AF04, AF07 } = APPLICATION_ERRORS;

interface ProfileEditErrorProps {
  updateError?: unknown;
  deleteError?: unknown;
  /** Called to stay in the form, which keeps what the user has typed. */
  onStay: () => void;
  /**
   * Called to leave the form, because the profile no longer exists, or because it is unclear whether it still exists.
   */
  onLeave: () => void;
}

export function ProfileEditError({ updateError, deleteError, onStay, onLeave }: ProfileEditErrorProps) {
  if (updateError === undefined && deleteError === undefined) return null;
  const isGone = isApiError(updateError) && updateError.response?.status === 404;
  const record = updateError === undefined ? AF07 : isGone ? AF04 : AF03;
  return (
    <DialogView
      {...errorDialogProps(record)}
      actionButtonTitle={UI_TEXT_KEYS.OK_BUTTON}
      actionButtonOnPress={record === AF03 ? onStay : onLeave}
    />
  );
}
