import { useEffect, useRef, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { DialogView } from 'src/components/dialogs/DialogView';
import { errorDialogProps } from 'src/components/dialogs/errorDialogProps';
import { useReachability } from 'src/platform/reachability';
import { useLatestFunction } from 'src/platform/react/useLatestFunction';
import { APPLICATION_ERRORS, type ApplicationErrorRecord } from 'src/services/errors/applicationErrors';
import type { ApiError } from 'src/services/http/ApiError';
import { translate } from 'src/services/locale/translationSetup';
import { getCurrentRoute, navigationRef, reloadCurrentPage } from 'src/services/navigation/navigation';
import { SCREEN } from 'src/services/navigation/screens';
import { TimeUnit } from 'src/services/time/TimeUnit';
import { setUnblockFullscreen } from 'src/store/player/actions';
import { handleRefreshToken, logout, resetErrorRefreshToken } from 'src/store/user/actions';
import { selectIfRefreshTokenRequestPending, selectRefreshTokenError } from 'src/store/user/selectors';
import { getNewRelicError } from 'src/tracking/monitoring/getNewRelicError';

const { AN01 } = APPLICATION_ERRORS;
const RETRY_DELAY_MS = TimeUnit.SECONDS.toMillis(1);

/** A server error may pass, so a retry makes sense. A refused session stays refused. */
function isServerFailure({ response }: ApiError): boolean {
  return String(response?.data?.httpCode ?? response?.status).startsWith('5');
}

/**
 * Tells the user that the session can't be renewed, then signs out. Once per run it retries first. Who only could not
 * reach the service stays signed in.
 */
export function RefreshTokenErrorDialog() {
  const dispatch = useDispatch();
  const error = useSelector(selectRefreshTokenError);
  const isRefreshing = useSelector(selectIfRefreshTokenRequestPending);
  const isRetryAllowed = useRef(true);
  const [errorToReport, setErrorToReport] = useState<ApplicationErrorRecord>();
  const { isConnected } = useReachability();

  const tellUnreached = useLatestFunction(() => {
    // A lost connection has a dialog of its own.
    if (isConnected === false) dispatch(resetErrorRefreshToken());
    else setErrorToReport(AN01);
  });

  useEffect(() => {
    if (!error) return;
    if (!error.response) {
      tellUnreached();
      return;
    }
    const mayRetry = isRetryAllowed.current;
    isRetryAllowed.current = false;
    // A failed retry is stored as a new error and so comes by here again.
    if (mayRetry && isServerFailure(error)) setTimeout(() => dispatch(handleRefreshToken(true)), RETRY_DELAY_MS);
    else setErrorToReport(getNewRelicError(error, translate, true));
  }, [dispatch, error]);

  useEffect(() => {
    if (!errorToReport || error || isRefreshing) return;
    // A later refresh has succeeded, or the session is over: there is nothing left to sign out of.
    setErrorToReport(undefined);
    dispatch(setUnblockFullscreen());
  }, [dispatch, errorToReport, error, isRefreshing]);

  if (!errorToReport) return null;

  const close = () => {
    setErrorToReport(undefined);
    if (errorToReport !== AN01) {
      dispatch(logout(navigationRef, true, undefined, true));
      return;
    }
    // Another refresh may be under way by now.
    if (error) dispatch(resetErrorRefreshToken());
    // The start-up waits for this very refresh. Elsewhere the next call asks for another.
    if (getCurrentRoute()?.name === SCREEN.PERSONALIZE_SCREEN) reloadCurrentPage();
  };
  return (
    <DialogView
      {...errorDialogProps(errorToReport)}
      errorCode={errorToReport.message}
      actionButtonTitle="OK_BUTTON"
      actionButtonOnPress={close}
      showTappableErrorURL
    />
  );
}
