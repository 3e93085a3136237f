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
import { selectIfPlayerModalVisible } from 'src/store/player/selectors';
import { handleRefreshToken, logout, resetErrorRefreshToken } from 'src/store/user/actions';
import { selectIfRefreshTokenRequestPending, selectRefreshTokenError } from 'src/store/user/selectors';
import { getNewRelicError } from 'src/tracking/monitoring/getNewRelicError';

const { AA04, AN01 } = APPLICATION_ERRORS;
const RETRY_DELAY_MS = TimeUnit.SECONDS.toMillis(1);

/**
 * The status that the back end has sent. A proxy may change the status of the response, but not the code in its body.
 */
const statusOf = ({ response }: ApiError) => response?.data?.httpCode || response?.status;

/**
 * Whether the back end refuses to renew the session. A proxy, for example an overloaded one, may send the same statuses
 * itself, but with a web page. That doesn't mean that the session has ended.
 */
const isSessionRefused = (error: ApiError) =>
  [400, 401, 403].includes(statusOf(error) ?? 0) && !error.response?.headers['content-type']?.includes('html');

/**
 * Tells the user that the back end refuses to renew the session, then signs out. After any other failure the user stays
 * signed in, and the next request that needs a new token asks for one again.
 */
export function RefreshTokenErrorDialog() {
  const dispatch = useDispatch();
  const error = useSelector(selectRefreshTokenError);
  const isRefreshing = useSelector(selectIfRefreshTokenRequestPending);
  const isRetryAllowed = useRef(true);
  const [errorToReport, setErrorToReport] = useState<ApplicationErrorRecord>();
  const { isConnected } = useReachability();
  const isPlayerVisible = useSelector(selectIfPlayerModalVisible);

  const tellUnreached = useLatestFunction(() => {
    // Show no dialog here if the connection is lost, because another dialog reports that. Show none during playback
    // either: the video continues, and the player itself reports when it can't.
    if (isConnected === false || isPlayerVisible) dispatch(resetErrorRefreshToken());
    else setErrorToReport(AN01);
  });

  useEffect(() => {
    if (!error) return;
    if (isSessionRefused(error)) {
      setErrorToReport(getNewRelicError(error, translate, true));
    } else if (isRetryAllowed.current && String(statusOf(error)).startsWith('5')) {
      // Retry only once until the client restarts. If the retry fails, this effect runs again with the new error.
      isRetryAllowed.current = false;
      setTimeout(() => dispatch(handleRefreshToken(true)), RETRY_DELAY_MS);
    } else {
      tellUnreached();
    }
  }, [dispatch, error]);

  useEffect(() => {
    if (!errorToReport || error || isRefreshing) return;
    // A later refresh has succeeded, or the user has already been signed out. The dialog is out of date.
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
    // If another refresh is already running, there is no error to reset.
    if (error) dispatch(resetErrorRefreshToken());
    // The start-up screen still waits for the refresh that has failed, so it must be reloaded. On other screens, the
    // next request starts a new refresh.
    if (getCurrentRoute()?.name === SCREEN.PERSONALIZE_SCREEN) reloadCurrentPage();
  };
  return (
    <DialogView
      {...errorDialogProps(errorToReport)}
      // The back end's own description is in English, so only monitoring gets it.
      description={(errorToReport === AN01 ? AN01 : AA04).messageExtra2}
      errorCode={errorToReport.message}
      actionButtonTitle="OK_BUTTON"
      actionButtonOnPress={close}
      showTappableErrorURL
    />
  );
}
