import { useEffect, useMemo, useRef, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { DialogView } from 'src/components/dialogs/DialogView';
import { useReachability } from 'src/platform/reachability';
import { useStableCallback } from 'src/platform/react/useStableCallback';
import { APPLICATION_ERRORS } from 'src/services/errors/applicationErrors';
import { type ApiError, isFinalRefusal } from 'src/services/http/ApiError';
import { translate } from 'src/services/locale/translationSetup';
import { getCurrentRoute, navigationRef, reloadCurrentPage } from 'src/services/navigation/navigation';
import { SCREEN } from 'src/services/navigation/screens';
import { TimeUnit } from 'src/services/time/TimeUnit';
import { selectIfPlayerModalVisible } from 'src/store/player/selectors';
import { logout, resetErrorRefreshToken } from 'src/store/user/actions';
import { refreshSession } from 'src/store/user/refreshSession';
import {
  selectAccessToken,
  selectIfLogoutRequestPending,
  selectIfRefreshTokenRequestPending,
  selectRefreshTokenError,
} from 'src/store/user/selectors';
import { getNewRelicError } from 'src/tracking/monitoring/getNewRelicError';

const { AN01 } = APPLICATION_ERRORS;
const RETRY_DELAY_MS = TimeUnit.SECONDS.toMillis(1);

/**
 * The status that the back end has sent. A proxy may change the status of the response, but not the code in its body.
 */
const statusOf = ({ response }: ApiError) => response?.data?.httpCode || response?.status;

/**
 * Whether the back end refuses to renew the session. A proxy, for example an overloaded one, may send the same statuses
 * itself, but with a web page. That doesn't mean that the session has ended. Any other refusal, such as 404, only counts
 * with a code of the back end. It then means, for example, that the account has been closed.
 */
function isSessionRefused(error: ApiError): boolean {
  const status = statusOf(error) ?? 0;
  if ([400, 401, 403].includes(status)) return !error.response?.headers['content-type']?.includes('html');
  return isFinalRefusal(status) && !!error.response?.data?.errorCode;
}

/**
 * Tells the user that the back end refuses to renew the session, then signs out. After any other failure the user stays
 * signed in, and the next request that needs a new token requests one again.
 */
export function RefreshTokenErrorDialog() {
  const dispatch = useDispatch();
  const error = useSelector(selectRefreshTokenError);
  const isRefreshing = useSelector(selectIfRefreshTokenRequestPending);
  const isLoggingOut = useSelector(selectIfLogoutRequestPending);
  const accessToken = useSelector(selectAccessToken);
  const isRetryAllowed = useRef(true);
  /** The expired token for which the user already knows that the service is not available. */
  const reportedToken = useRef<string>(undefined);
  const [failure, setFailure] = useState<ApiError>();
  const errorToReport = useMemo(() => failure && getNewRelicError(failure, translate, true), [failure]);
  const { isConnected } = useReachability();
  const isPlayerVisible = useSelector(selectIfPlayerModalVisible);

  const reportOutage = useStableCallback((outage: ApiError) => {
    // Show no dialog here if the connection is lost, because another dialog reports that. Show none during playback
    // either: the video continues, and the player itself reports when it can't. After the first dialog, show no others
    // until there is a new token, because every page that the user opens requests one. Only the start-up screen always
    // needs the dialog, because it can't continue without a token.
    const isKnown = !failure && reportedToken.current === accessToken && !isStartingUp();
    if (isConnected === false || isPlayerVisible || isKnown) {
      dispatch(resetErrorRefreshToken());
      return;
    }
    reportedToken.current = accessToken;
    setFailure((shown) => shown ?? outage);
  });

  const retry = useStableCallback(() => {
    // In the meantime, another request may have renewed the session, or is about to.
    if (error) void refreshSession({ configLoadNeeded: true });
  });

  useEffect(() => {
    if (!error) return;
    if (isSessionRefused(error)) {
      setFailure(error);
    } else if (isRetryAllowed.current && String(statusOf(error)).startsWith('5')) {
      // Retry only once until the client restarts. If the retry fails, this effect runs again with the new error.
      isRetryAllowed.current = false;
      setTimeout(retry, RETRY_DELAY_MS);
    } else {
      reportOutage(error);
    }
  }, [error]);

  useEffect(() => {
    if (!failure || error || isRefreshing) return;
    // A later refresh has succeeded, or the user has already been signed out. The dialog is out of date.
    setFailure(undefined);
  }, [failure, error, isRefreshing]);

  // During the logout, requests of the closing pages are refused, too. The user knows already.
  if (!failure || !errorToReport || isLoggingOut) return null;

  const isRefused = isSessionRefused(failure);
  // Without a response, the connection may be the cause.
  const adviceAgainstOutage = failure.response ? 'ERR_PROVISIONING_GENERIC_MESSAGE_BODY' : AN01.messageExtra2;
  const close = () => {
    setFailure(undefined);
    if (isRefused) {
      dispatch(logout(navigationRef, true, undefined, true));
      return;
    }
    // If another refresh is already running, there is no error to reset.
    if (error) dispatch(resetErrorRefreshToken());
    // The start-up screen still waits for the refresh that has failed, so it must be reloaded. On other screens, the
    // next request starts a new refresh.
    if (isStartingUp()) reloadCurrentPage();
  };
  return (
    <DialogView
      title={isRefused ? errorToReport.messageExtra1 : 'ERR_PROVISIONING_GENERIC_MESSAGE_HEADER'}
      description={isRefused ? errorToReport.description : adviceAgainstOutage}
      errorCode={errorToReport.message}
      errorToReport={errorToReport}
      actionButtonTitle="OK_BUTTON"
      actionButtonOnPress={close}
      showTappableErrorURL
    />
  );
}

const isStartingUp = () => getCurrentRoute()?.name === SCREEN.PERSONALIZE_SCREEN;
