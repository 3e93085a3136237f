import { useDispatch } from 'react-redux';
import { DialogView } from 'src/components/dialogs/DialogView';
import { PROFILE_TEXT_KEYS } from 'src/components/profiles/profileTextKeys';
import { UI_TEXT_KEYS } from 'src/components/textKeys/uiTextKeys';
import { APPLICATION_ERRORS, type ApplicationErrorRecord } from 'src/services/errors/applicationErrors';
import { isApiError } from 'src/services/http/ApiError';
import { redirectTo } from 'src/services/navigation/navigation';
import { SCREEN } from 'src/services/navigation/screens';
import { removeActiveProfile } from 'src/store/profiles/actions';

const { AF01, AF05, AF06, AF11 } = APPLICATION_ERRORS;

const textsOf = (record: ApplicationErrorRecord) => ({
  title: record.messageExtra1,
  description: record.messageExtra2,
  errorCode: record.messageErrorCode,
  errorToReport: record,
});

/** The list could not be loaded, or a chosen profile not be taken into use on this device. */
export function ProfileListError({ hasProfileInUse, onClose }: { hasProfileInUse: boolean; onClose: () => void }) {
  return (
    <DialogView
      {...textsOf(hasProfileInUse ? AF11 : AF01)}
      actionButtonTitle={UI_TEXT_KEYS.OK_BUTTON}
      actionButtonOnPress={onClose}
    />
  );
}

/** The back end refused to activate the chosen profile; another device may have deleted it. */
export function ActivationError({ error, onTryAgain }: { error: unknown; onTryAgain: () => void }) {
  const dispatch = useDispatch();
  const goOnWithoutProfile = () => {
    dispatch(removeActiveProfile());
    redirectTo(SCREEN.ROOT);
  };
  return (
    <DialogView
      {...textsOf(isApiError(error) && error.response?.status === 404 ? AF06 : AF05)}
      actionButtonTitle={PROFILE_TEXT_KEYS.USE_DEFAULT_BUTTON}
      actionButtonOnPress={goOnWithoutProfile}
      cancelButtonTitle={PROFILE_TEXT_KEYS.TRY_AGAIN_BUTTON}
      cancelButtonOnPress={onTryAgain}
      cancelButtonBordered
    />
  );
}
