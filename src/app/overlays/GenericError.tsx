import { useEffect, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { DialogView } from 'src/components/dialogs/DialogView';
import { errorDialogProps } from 'src/components/dialogs/errorDialogProps';
import { useIsFirstOfflineDialog } from 'src/components/dialogs/useIsFirstOfflineDialog';
import { useProfileDataManager } from 'src/components/profiles/useProfileDataManager';
import { APPLICATION_ERRORS } from 'src/services/errors/applicationErrors';
import { getCurrentRoute, redirectTo, reloadCurrentPage } from 'src/services/navigation/navigation';
import { SCREEN, SCREENS_NOT_TO_RELOAD } from 'src/services/navigation/screens';
import { useNetInfoController } from 'src/services/navigation/useNetInfoController';
import { getConfig, getLanguages } from 'src/store/config/actions';
import {
  selectConfigRequest,
  selectIfConfigRequestFailure,
  selectIfConfigRequestSuccess,
  selectIfLanguagesRequestFailure,
  selectLanguagesList,
} from 'src/store/config/selectors';
import { selectIfPlayerModalVisible } from 'src/store/player/selectors';
import { removeActiveProfile, setProfileDeletedError } from 'src/store/profiles/actions';
import { selectProfileDeletedError } from 'src/store/profiles/selectors';
import { loginWithCredentials } from 'src/store/user/actions';
import {
  selectIfLoginRequestFailure,
  selectIfUnauthorizedLoginError,
  selectIfUserIsGuest,
  selectRefreshTokenError,
  selectRetryCredentials,
} from 'src/store/user/selectors';
import { LANGUAGE_KEYS } from 'src/translations/keys/languageKeys';
import { SHARED_TEXT_KEYS } from 'src/translations/keys/sharedTextKeys';

const { AF08, AN01 } = APPLICATION_ERRORS;

/**
 * The dialog for failures that can happen on any screen: a lost connection, a deleted profile, or a failed request for
 * the configuration, the texts or the sign-in.
 */
export function GenericError() {
  const hasConfigFailed = useSelector(selectIfConfigRequestFailure);
  const isPlayerVisible = useSelector(selectIfPlayerModalVisible);
  const isProfileDeleted = useProfileDeleted();
  const isSessionRefused = !!useSelector(selectRefreshTokenError);
  const retries = useRetries(hasConfigFailed);
  const { isConnected } = useNetInfoController({ handleInternetConnection: () => reloadScreen(hasConfigFailed) });

  if (isProfileDeleted) return <ProfileDeletedDialog />;
  if (!isConnected && !isPlayerVisible) return <OfflineDialog />;
  // Without a valid session a retry fails again, and this dialog would hide `RefreshTokenErrorDialog`, which leads to a
  // new sign-in.
  if (retries.length === 0 || isSessionRefused) return null;
  return (
    <DialogView
      title={SHARED_TEXT_KEYS.ERR_GENERIC_HEADER}
      description={SHARED_TEXT_KEYS.ERR_GENERIC_HEADER}
      showTappableErrorURL
      actionButtonTitle={SHARED_TEXT_KEYS.BUTTON_RETRY}
      actionButtonOnPress={() => {
        for (const retry of retries) retry();
      }}
    />
  );
}

/**
 * Renders nothing if another dialog already reports the lost connection. A second one would cover the first, or not
 * appear at all on iOS.
 */
function OfflineDialog() {
  const isFirst = useIsFirstOfflineDialog();
  if (!isFirst) return null;
  return (
    <DialogView
      title={AN01.messageExtra1}
      description={AN01.messageExtra2}
      errorCode={AN01.messageErrorCode}
      actionButtonTitle={LANGUAGE_KEYS.ALERT_NO_NETWORK_CONNECTION.TRY_AGAIN_BUTTON}
      actionButtonOnPress={reloadCurrentPage}
    />
  );
}

/**
 * Whether to report that the profile was deleted. While the user is already choosing another profile, late responses
 * for the previous page can report the deletion again. These reports are ignored.
 */
function useProfileDeleted(): boolean {
  const dispatch = useDispatch();
  const isReported = useSelector(selectProfileDeletedError);
  const isChoosing = isReported && getCurrentRoute()?.name === SCREEN.PROFILE_SELECT;
  useEffect(() => {
    if (isChoosing) dispatch(setProfileDeletedError(false));
  }, [dispatch, isChoosing]);
  return isReported && !isChoosing;
}

/** Reloads the current screen when the connection is back. */
function reloadScreen(hasConfigFailed: boolean) {
  const { name, params } = getCurrentRoute() ?? {};
  // Pages of the configuration reload their rows themselves.
  const isConfiguredPage = !!params?.moduleConfig;
  if (hasConfigFailed && name === SCREEN.PERSONALIZE_SCREEN) redirectTo(SCREEN.SPLASH_ANIMATION_SCREEN);
  else if (name && !isConfiguredPage && !SCREENS_NOT_TO_RELOAD.includes(name)) reloadCurrentPage();
}

/** Returns functions that retry the failed requests. The list is empty if there is nothing to retry. */
function useRetries(hasConfigFailed: boolean): (() => void)[] {
  const dispatch = useDispatch();
  const configRequest = useSelector(selectConfigRequest);
  const [retriedRequest, setRetriedRequest] = useState<typeof configRequest>();
  const isGuest = useSelector(selectIfUserIsGuest);
  const isConfigLoaded = useSelector(selectIfConfigRequestSuccess);
  const haveLanguagesFailed = useSelector(selectIfLanguagesRequestFailure);
  const languages = useSelector(selectLanguagesList);
  const hasLoginFailed = useSelector(selectIfLoginRequestFailure);
  const isLoginRefused = useSelector(selectIfUnauthorizedLoginError);
  const credentials = useSelector(selectRetryCredentials);

  const retries: (() => void)[] = [];
  if (hasConfigFailed && configRequest !== retriedRequest) {
    retries.push(() => {
      // The start-up screen waits for a request that it has sent itself. A new request from here would not let it
      // continue, so the screen is reloaded.
      if (getCurrentRoute()?.name === SCREEN.PERSONALIZE_SCREEN) {
        // The reloaded screen first sends other requests, and has its own dialogs for their failures. This dialog must
        // not cover them.
        setRetriedRequest(configRequest);
        reloadCurrentPage();
      } else dispatch(getConfig({ isGuest, applyNewConditions: false }));
    });
  }
  if (haveLanguagesFailed && isConfigLoaded) retries.push(() => dispatch(getLanguages({ languages })));
  if (hasLoginFailed && !isLoginRefused && credentials) {
    retries.push(() => dispatch(loginWithCredentials(credentials.email, credentials.password)));
  }
  return retries;
}

function ProfileDeletedDialog() {
  const dispatch = useDispatch();
  const { getProfiles } = useProfileDataManager();

  const chooseAnother = async () => {
    await getProfiles();
    dispatch(setProfileDeletedError(false));
    dispatch(removeActiveProfile());
    redirectTo(SCREEN.PROFILE_SELECT);
  };
  return (
    <DialogView
      {...errorDialogProps(AF08)}
      actionButtonTitle={LANGUAGE_KEYS.OK_BUTTON}
      actionButtonOnPress={chooseAnother}
    />
  );
}
