import { useSelector } from 'react-redux';
import { DialogView } from 'src/components/dialogs/DialogView';
import { errorDialogProps } from 'src/components/dialogs/errorDialogProps';
import { ActivationErrorDialog } from 'src/components/profiles/ActivationErrorDialog';
import { PROFILE_TEXT_KEYS } from 'src/components/profiles/profileTextKeys';
import { APPLICATION_ERRORS } from 'src/services/errors/applicationErrors';
import { selectRefreshTokenError } from 'src/store/user/selectors';
import { SHARED_TEXT_KEYS } from 'src/translations/keys/sharedTextKeys';
import { UI_TEXT_KEYS } from 'src/translations/keys/uiTextKeys';
import type { BootstrapEvent, BootstrapState } from './types';

interface BootstrapDialogProps {
  state: BootstrapState;
  send: (event: BootstrapEvent) => void;
}

const { AF01, AF05, AG99 } = APPLICATION_ERRORS;

/** Explains why the start-up has failed, and lets the user continue. */
export function BootstrapDialog({ state, send }: BootstrapDialogProps) {
  const isSessionRefused = !!useSelector(selectRefreshTokenError);
  const { failure } = state;
  // If the session can't be renewed, another dialog leads the user to a new sign-in. This dialog would hide it, so it
  // stays closed.
  if (isSessionRefused) return null;
  // While the device is offline, another dialog says so, and this one only reports a failed sign-in. Failed requests
  // are repeated when the connection is back.
  if (state.isOnline === false && failure?.kind !== 'signIn') return null;
  /**
   * If a user's retry has failed, too, the user can also log out. The service may refuse this account's requests for
   * good, and every start would end here.
   */
  const retryButtons = (event: BootstrapEvent) => {
    const retry = () => send(event);
    const tryAgain = { actionButtonTitle: PROFILE_TEXT_KEYS.TRY_AGAIN_BUTTON, actionButtonOnPress: retry };
    if (!state.hasRetried || state.options.isGuest) return tryAgain;
    return {
      // This stays the lowest button on phones. If the other one took its place, whoever presses it again would be
      // logged out.
      ...tryAgain,
      cancelButtonTitle: SHARED_TEXT_KEYS.SCREEN_ALERT_LOGOUT_BUTTON,
      cancelButtonOnPress: () => send({ type: 'logOut' }),
      cancelButtonBordered: true,
      onBack: retry,
    };
  };
  switch (failure?.kind) {
    case 'activation':
      return (
        <ActivationErrorDialog
          onUseDefault={() => send({ type: 'continueWithoutProfile' })}
          onTryAgain={() => send({ type: 'restart' })}
        />
      );
    case 'profiles': {
      // The usual text says that the client continues with the default profile. But if a profile is remembered, the
      // button loads the list of profiles again, so the dialog has another text.
      const isRemembered = !!state.inputs.rememberedProfileId;
      return (
        <DialogView
          {...errorDialogProps(AF01)}
          description={isRemembered ? AF05.messageExtra2 : AF01.messageExtra2}
          actionButtonTitle={UI_TEXT_KEYS.OK_BUTTON}
          actionButtonOnPress={() => send({ type: 'continueWithoutProfile' })}
          {...(isRemembered && retryButtons({ type: 'continueWithoutProfile' }))}
        />
      );
    }
    case 'signIn': {
      const returnToWelcome = () => send({ type: 'returnToWelcome' });
      return (
        <DialogView
          title={failure.record.messageExtra1}
          description={failure.record.description}
          errorCode={failure.record.message}
          showTappableErrorURL
          actionButtonTitle={UI_TEXT_KEYS.OK_BUTTON}
          actionButtonOnPress={returnToWelcome}
          cancelButtonOnPress={returnToWelcome}
        />
      );
    }
    case 'startupData':
      return (
        <DialogView
          title={AG99.messageExtra1}
          description={AG99.messageExtra2}
          showTappableErrorURL
          {...retryButtons({ type: 'retryStartupData' })}
        />
      );
    // `GenericError`, the dialog for the whole client, reports a configuration that failed to load.
    default:
      return null;
  }
}
